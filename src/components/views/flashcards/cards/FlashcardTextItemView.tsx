import { memo, use } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { FlashcardActivityMetaDataContext } from '@/components/views/flashcards/FlashcardActivityMetaData';
import type { FlashcardPageItem } from '@/components/views/flashcards/FlashcardPageItem';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { FontSizes } from '@/theme/fonts';

import { FlashcardHTMLView } from './FlashcardHTMLView';

interface Props {
  pageItem: FlashcardPageItem;
  color?: string;
  /** What the words stand on: bullets in the deck's colour must not vanish on it. */
  ground?: string;
  style?: StyleProp<ViewStyle>;
}

export const FlashcardTextItemView = memo(function FlashcardTextItemView({
  pageItem,
  color,
  ground = CurrentTheme.Theme.WHITE,
  style,
}: Props) {
  const { themeColor } = use(FlashcardActivityMetaDataContext);
  return (
    <FlashcardHTMLView
      html={pageItem.itemContent?.htmlContent}
      color={color}
      fontSize={FontSizes.SMALL}
      bulletColor={visibleOn(ground, themeColor)}
      style={[styles.text, style]}
    />
  );
});

const styles = AppStyleSheet.create({
  text: { paddingVertical: 10, paddingHorizontal: 20 },
});
