import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { Glyph } from '@/components/images/Glyph';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { SORT_ORDER_TYPES, type SortOrder } from '@/models/codes/sortKeys';
import { AppImages } from '@/theme/AppImages';
import { accentOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { orderAfterChoosing, type SortKey, type SortOption } from './SortOption';

export interface SortOptionsModalProps<Key extends SortKey> {
  ref: Ref<ModalHandle>;
  options: readonly SortOption<Key>[];
  /** The key and the direction in force. The owner stores what `onSelect` reports and passes it back. */
  sortBy: Key | undefined;
  orderBy?: SortOrder;
  /** Once the box has closed, so that sorting a long list can't make it stutter. */
  onSelect: (key: Key, order: SortOrder | undefined) => void;
  /** Off, `open()` does nothing. */
  enableSort?: boolean;
  /** Off, the sort in force shows no arrow and can't be reversed. */
  renderArrowImage?: boolean;
  /** Above the filter bar, or as a menu under the end of the header. */
  sortPosition?: 'bottom' | 'top';
  animationDuration?: number;
}

/** The small list from which the user picks how a list is sorted. */
export function SortOptionsModal<Key extends SortKey>({
  ref,
  options,
  sortBy,
  orderBy,
  onSelect,
  enableSort = true,
  renderArrowImage = true,
  sortPosition = 'bottom',
  animationDuration,
}: SortOptionsModalProps<Key>) {
  const box = useRef<ModalHandle>(null);
  const chosen = useRef<SortOption<Key>>(undefined);
  const insets = useSafeAreaInsets();
  const places: Record<typeof sortPosition, ViewStyle> = {
    bottom: { bottom: insets.bottom + 60, width: '80%' },
    top: { top: insets.top + TOUCH_TARGET, end: 8, width: '50%' },
  };

  const open = useLatestCallback(() => {
    if (enableSort) box.current?.open();
  });
  useImperativeHandle(ref, () => ({ open, close: () => box.current?.close() }), [open]);

  const hasArrow = (option: SortOption) => renderArrowImage && option.key === sortBy && Boolean(option.order);

  function choose(option: SortOption<Key>) {
    if (option.key !== sortBy || hasArrow(option)) chosen.current = option;
    box.current?.close();
  }

  function reportChoice() {
    const option = chosen.current;
    chosen.current = undefined;
    if (option) onSelect(option.key, orderAfterChoosing(option, sortBy, orderBy));
  }

  return (
    <ModalBox
      ref={box}
      accessibilityLabel={texts().filter.sortTitle}
      animationDuration={animationDuration}
      backdropColor={Theme.WHITE}
      backdropOpacity={0.2}
      style={[styles.box, places[sortPosition]]}
      onClosed={reportChoice}
    >
      <ScrollView role="radiogroup" bounces={false}>
        {options.map((option) => (
          <SortRow
            key={option.key}
            text={option.display}
            isInForce={option.key === sortBy}
            arrow={hasArrow(option) ? (orderBy ?? SORT_ORDER_TYPES.ASCENDING) : undefined}
            onPress={() => choose(option)}
          />
        ))}
      </ScrollView>
    </ModalBox>
  );
}

interface RowProps {
  text: string;
  isInForce: boolean;
  arrow?: SortOrder;
  onPress: () => void;
}

const arrows = {
  asc: { glyph: AppImages.upArrowSVG2, textKey: 'ascending' },
  desc: { glyph: AppImages.downArrowSVG2, textKey: 'descending' },
} as const;

function SortRow({ text, isInForce, arrow, onPress }: RowProps) {
  const color = isInForce ? accentOn(Theme.WHITE) : Theme.TEXTCOLORFIVE;
  return (
    <AppTouchable
      role="radio"
      aria-checked={isInForce}
      aria-label={arrow && `${text}, ${texts().filter[arrows[arrow].textKey]}`}
      style={styles.row}
      onPress={onPress}
    >
      <AppText
        type={isInForce ? TextType.BOLD : TextType.NORMAL}
        numberOfLines={1}
        style={[styles.text, { color }]}
      >
        {text}
      </AppText>
      {arrow && <Glyph name={arrows[arrow].glyph} size={18} color={color} />}
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  box: {
    ...modalShadow(),
    position: 'absolute',
    maxWidth: 400,
    maxHeight: '70%',
    borderRadius: 5,
    overflow: 'hidden',
  },
  row: { minHeight: 35, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  text: { flex: 1 },
});
