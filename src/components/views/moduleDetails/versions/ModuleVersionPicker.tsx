import { useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { texts } from '@/language/texts';
import type { ModuleVersionEntry } from '@/models/module/ModuleJson';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const CHIP_HEIGHT = 32;

interface Props {
  /** In the order of the list: oldest first. */
  versionData: readonly ModuleVersionEntry[];
  /** The `versionNumber` that the chip names. */
  currentVersion: number;
  /** Another version was chosen. It comes once the list has closed, so the owner may take the picker away. */
  onSelect?: (version: ModuleVersionEntry) => void;
  enableDropdown?: boolean;
  /** The active colours, although the chip can't be pressed. */
  enabledState?: boolean;
  ctrStyle?: StyleProp<ViewStyle>;
}

/** A chip that names a module's version, and may open the list of the others. */
export function ModuleVersionPicker({
  versionData,
  currentVersion,
  onSelect,
  enableDropdown = false,
  enabledState = false,
  ctrStyle,
}: Props) {
  const list = useRef<ModalHandle>(null);
  const chosen = useRef<ModuleVersionEntry>(undefined);
  const activeIndex = versionData.findIndex(({ versionNumber }) => versionNumber === currentVersion);
  const { version } = texts().module;
  const isActive = enableDropdown || enabledState;
  const chipStyle = [styles.chip, isActive && styles.activeChip, ctrStyle];

  function choose(entry: ModuleVersionEntry) {
    chosen.current = entry;
    list.current?.close();
  }

  function reportChoice() {
    const entry = chosen.current;
    chosen.current = undefined;
    if (entry && entry.versionNumber !== currentVersion) onSelect?.(entry);
  }

  const name = (
    <AppText type={TextType.SBOLD} numberOfLines={1} style={[styles.name, isActive && styles.activeName]}>
      {`${version} ${versionData[activeIndex]?.versionName ?? currentVersion}`}
    </AppText>
  );
  if (!enableDropdown) return <View style={chipStyle}>{name}</View>;

  return (
    <>
      <AppTouchable
        touchableNeutral
        testID="version-picker"
        hitSlop={hitSlopFor(TOUCH_TARGET, CHIP_HEIGHT)}
        style={chipStyle}
        onPress={() => list.current?.open()}
      >
        {name}
        <Glyph name={AppImages.downArrowSVG} size={16} color={onBrand} />
      </AppTouchable>
      <DropDownModal
        ref={list}
        data={versionData}
        displayValueKey="versionName"
        idValueKey="versionNumber"
        activeIndex={activeIndex}
        backdropColor={Theme.BLACK}
        accessibilityLabel={version}
        onItemSelect={choose}
        onClosed={reportChoice}
      />
    </>
  );
}

const { Theme } = CurrentTheme;
const onBrand = whiteIfVisibleOn(Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: CHIP_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    borderRadius: 25,
    backgroundColor: Theme.LIGHTGREY4,
  },
  activeChip: { backgroundColor: Theme.PRIMARYCOLOR },
  name: { flexShrink: 1, color: Theme.LIGHTGREY3 },
  activeName: { color: onBrand },
});
