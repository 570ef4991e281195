import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { DropDownModal, ROW_HEIGHT } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Choice } from './useComposerStart';

/** A box that shows what is chosen, and lets it be chosen anew. */
export function SelectorBox({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <AppTouchable touchableNeutral style={styles.box} onPress={onPress}>
      <AppText type={TextType.SEMIBOLD} numberOfLines={2} style={styles.text}>
        {text}
      </AppText>
      <Glyph name={AppImages.downArrowSVG} size={16} />
    </AppTouchable>
  );
}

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

/** The same with a list of its own. */
export function ChoiceSelector(props: Props) {
  const { title, placeholder = title, choices, chosenId, emptyText, onChoose } = props;
  const list = useRef<ModalHandle>(null);

  function open() {
    if (choices.length > 0 || !emptyText) list.current?.open();
    else if (PlatformUtils.isiOS())
      AppAlert.show({ message: emptyText, positiveText: texts().common.okayText });
    else showNotice({ text: emptyText, color: 'ALERT' });
  }

  return (
    <>
      <SelectorBox text={choices.find(({ id }) => id === chosenId)?.label ?? placeholder} onPress={open} />
      <DropDownModal
        modalRef={list}
        data={choices}
        displayValueKey="label"
        activeId={chosenId}
        accessibilityLabel={title}
        backdropColor={Theme.BLACK}
        backdropContent={
          <View style={styles.backdrop}>
            <AppText type={TextType.MBOLD} numberOfLines={1} style={styles.title}>
              {title}
            </AppText>
            <View style={[styles.listPlace, { height: choices.length * ROW_HEIGHT }]} />
            <View style={styles.title} />
          </View>
        }
        onItemSelect={({ id }) => {
          onChoose(id);
          list.current?.close();
        }}
      />
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: '45%',
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.BORDER2,
  },
  text: { flex: 1, paddingVertical: 4 },
  // The backdrop alone is too light for white letters over the text behind it.
  backdrop: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: 24,
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.6),
    pointerEvents: 'none',
  },
  title: { height: 40, textAlign: 'center', color: Theme.WHITE },
  // The list itself stands in front of it.
  listPlace: { maxHeight: '80%' },
});
