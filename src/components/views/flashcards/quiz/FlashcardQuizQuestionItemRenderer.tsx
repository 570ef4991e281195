import { use } from 'react';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { FlashcardImageItemView } from '@/components/views/flashcards/cards/FlashcardImageItemView';
import { FlashcardTextItemView } from '@/components/views/flashcards/cards/FlashcardTextItemView';
import {
  FlashcardActivityMetaDataContext,
  questionColors,
} from '@/components/views/flashcards/FlashcardActivityMetaData';
import { type FlashcardPage, getQuestionItems } from '@/components/views/flashcards/FlashcardPage';
import { TYPE } from '@/components/views/flashcards/FlashcardPageItem';

interface Props {
  page: FlashcardPage;
  /** A picture is cut to a strip, to leave room for the board. */
  isMatchOptions?: boolean;
}

/** What is asked: words on a band in the deck's colours, and pictures. */
export function FlashcardQuizQuestionItemRenderer({ page, isMatchOptions = false }: Props) {
  const colors = questionColors(use(FlashcardActivityMetaDataContext));
  const band = [styles.band, { backgroundColor: colors.ground }];

  return getQuestionItems(page).map((item) => {
    if (item.itemType === TYPE.TEXT && item.itemContent?.htmlContent)
      return <FlashcardTextItemView key={item.pageItemId} pageItem={item} style={band} {...colors} />;
    if (item.itemType !== TYPE.IMAGE || !item.consumableMediaResourceUrl) return null;
    return (
      <FlashcardImageItemView
        key={item.pageItemId}
        pageItem={item}
        resizeMode={isMatchOptions ? 'cover' : 'contain'}
        canCheckAspectRatio={!isMatchOptions}
        style={isMatchOptions && styles.strip}
      />
    );
  });
}

const styles = AppStyleSheet.create({
  // The player's header may lie over the card's upper edge.
  band: { paddingTop: 32, paddingBottom: 24 },
  strip: { height: 140 },
});
