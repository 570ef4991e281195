import { memo, type ReactNode, useRef } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppText } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ModalBox, type ModalRef } from './ModalBox';
import { ModalScrollView } from './ModalScrollView';
import { modalShadow } from './modalShadow';
import { useIsAtTop } from './useIsAtTop';

export interface DropDownModalProps<Item> {
  ref: ModalRef;
  data: readonly Item[];
  /** The list neither closes nor moves its tick by itself: do both here. */
  onItemSelect: (item: Item, index: number) => void;
  activeIndex?: number;
  activeId?: string | number;
  /** The fields of an item that hold its text and its id: "display" and "id" unless told otherwise. */
  displayValueKey?: keyof Item;
  idValueKey?: keyof Item;
  modalStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  backdropColor?: string;
  backdropContent?: ReactNode;
  onClosed?: () => void;
  /** What is being chosen, for screen readers. */
  accessibilityLabel?: string;
}

export const ROW_HEIGHT = 48;

function DropDown<Item extends object>({
  ref,
  data,
  onItemSelect,
  activeIndex,
  activeId = -1,
  displayValueKey = 'display' as keyof Item,
  idValueKey = 'id' as keyof Item,
  modalStyle,
  textStyle,
  backdropColor = Theme.WHITE,
  backdropContent,
  onClosed,
  accessibilityLabel = texts().common.select,
}: DropDownModalProps<Item>) {
  const list = useRef<ScrollView>(null);
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  const isChosen = (item: Item, index: number) => index === activeIndex || item[idValueKey] === activeId;
  const chosenIndex = data.findIndex(isChosen);

  const showChosenRow = (listHeight: number) => {
    const rowMiddle = (chosenIndex + 0.5) * ROW_HEIGHT;
    if (rowMiddle + ROW_HEIGHT / 2 > listHeight)
      list.current?.scrollTo({ y: rowMiddle - listHeight / 2, animated: false });
  };

  return (
    <ModalBox
      ref={ref}
      accessibilityLabel={accessibilityLabel}
      swipeToClose={isAtTop}
      backdropColor={backdropColor}
      backdropOpacity={0.3}
      backdropContent={backdropContent}
      style={[styles.box, modalStyle]}
      onClosed={() => {
        reset();
        onClosed?.();
      }}
    >
      <ModalScrollView
        ref={list}
        role="radiogroup"
        showsVerticalScrollIndicator={false}
        onLayout={(event) => showChosenRow(event.nativeEvent.layout.height)}
        {...scrollProps}
      >
        {data.map((item, index) => (
          <Row
            key={index}
            text={String(item[displayValueKey] ?? '')}
            isChosen={isChosen(item, index)}
            textStyle={textStyle}
            onPress={() => onItemSelect(item, index)}
          />
        ))}
      </ModalScrollView>
    </ModalBox>
  );
}

/** A list of options in the middle of the screen, the chosen one ticked. */
export const DropDownModal = memo(DropDown) as typeof DropDown;

interface RowProps {
  text: string;
  isChosen: boolean;
  textStyle: StyleProp<TextStyle>;
  onPress: () => void;
}

function Row({ text, isChosen, textStyle, onPress }: RowProps) {
  return (
    <AppTouchable
      role="radio"
      aria-checked={isChosen}
      style={[styles.row, isChosen && styles.chosenRow]}
      onPress={onPress}
    >
      <AppText
        numberOfLines={linesInLargeFont(1)}
        style={[styles.text, isChosen && styles.chosenText, textStyle]}
      >
        {text}
      </AppText>
      {isChosen && <Glyph name={AppImages.tickSVG2} color={Theme.COMPLETED_TEXT} />}
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  box: { ...modalShadow(), width: '80%', maxWidth: 400, maxHeight: '80%', overflow: 'hidden' },
  row: {
    minHeight: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  chosenRow: { borderRadius: 8, backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.04) },
  text: { flex: 1, color: Theme.TEXTCOLORFOUR },
  chosenText: { color: Theme.BLACK },
});
