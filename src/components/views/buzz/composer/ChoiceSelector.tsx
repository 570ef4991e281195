import { StyleSheet, View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { ROW_HEIGHT } from '@/components/dialogs/DropDownModal';
import { PickerField } from '@/components/dialogs/PickerField';
import { SelectorBox } from '@/components/labels/SelectorBox';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Choice } from './useComposerStart';

/** Two boxes share a row where they fit. */
export const HALF_ROW = { flexGrow: 1, flexShrink: 1, flexBasis: '45%' } as const;

interface Props {
  /** What is being chosen; the box shows it until something is. */
  title: string;
  placeholder?: string;
  choices: readonly Choice[];
  chosenId?: number;
  /** Told in place of an empty list. */
  emptyText?: string;
  onChoose: (id: number) => void;
}

export function ChoiceSelector(props: Props) {
  const { title, placeholder = title, choices, chosenId, emptyText, onChoose } = props;
  if (choices.length === 0 && emptyText)
    return <SelectorBox placeholder={placeholder} style={HALF_ROW} onPress={() => tell(emptyText)} />;

  return (
    <PickerField
      text={choices.find(({ id }) => id === chosenId)?.label}
      placeholder={placeholder}
      data={choices}
      displayValueKey="label"
      activeId={chosenId}
      accessibilityLabel={title}
      modalStyle={styles.list}
      backdropColor={Theme.BLACK}
      backdropContent={
        <View style={styles.backdrop}>
          <AppText type={TextType.MBOLD} numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          <View style={[styles.list, { height: choices.length * ROW_HEIGHT * rowGrowth() }]} />
          <View style={styles.title} />
        </View>
      }
      style={HALF_ROW}
      onItemSelect={({ id }) => onChoose(id)}
    />
  );
}

/** In a large font some choices take two lines. */
const rowGrowth = () => Math.min(1.3, Math.max(1, fontScale()));

function tell(text: string) {
  if (PlatformUtils.isiOS()) AppAlert.show({ message: text, positiveText: texts().common.okayText });
  else showNotice({ text, color: 'ALERT' });
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  // The backdrop alone is too light for white letters over the text behind it.
  backdrop: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: 24,
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.75),
    pointerEvents: 'none',
  },
  title: { minHeight: 40, textAlign: 'center', color: Theme.WHITE },
  // Its place is kept free between the title and the backdrop's foot.
  list: { maxHeight: '80%' },
});
