import { useRecyclingState } from '@shopify/flash-list';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** Of the item shown: a list uses its cards again for other items, and each starts folded. */
  itemKey: string | number;
  startsOpen?: boolean;
  /** Stands before the arrow. A press anywhere on it folds the card open or shut. */
  heading: ReactNode;
  children: ReactNode;
  /** Stays in sight when the card is folded. */
  footer?: ReactNode;
}

/** A card that shows its heading, and the rest when asked. */
export function FoldingCard({ itemKey, startsOpen = false, heading, children, footer }: Props) {
  const [isOpen, setIsOpen] = useRecyclingState(startsOpen, [itemKey, startsOpen]);
  return (
    <View style={[styles.card, isOpen && styles.open]}>
      <AppTouchable
        noFeedback
        aria-expanded={isOpen}
        style={styles.heading}
        onPress={() => setIsOpen(!isOpen)}
      >
        <View style={styles.words}>{heading}</View>
        <Glyph name={AppImages.downArrowSVG} size={16} style={isOpen && styles.turned} />
      </AppTouchable>
      {isOpen && <View style={styles.body}>{children}</View>}
      {footer}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { borderWidth: 1, borderColor: Theme.TAB_BAR_BORDER, borderRadius: 5, backgroundColor: Theme.WHITE },
  open: { borderColor: brandOn(Theme.WHITE) },
  heading: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  words: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
  body: { paddingHorizontal: 16, paddingBottom: 16 },
});
