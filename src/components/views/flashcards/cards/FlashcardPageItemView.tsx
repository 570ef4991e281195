import { use, useState } from 'react';
import { View } from 'react-native';

import { useComponentSize } from '@/components/screen/useComponentSize';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import {
  cardColors,
  FlashcardActivityMetaDataContext,
} from '@/components/views/flashcards/FlashcardActivityMetaData';
import { type FlashcardPage, isImageOnlyTemplate } from '@/components/views/flashcards/FlashcardPage';
import { type FlashcardPageItem, TYPE } from '@/components/views/flashcards/FlashcardPageItem';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CardScrollView } from './CardScrollView';
import { FlashcardAudioItemView } from './FlashcardAudioItemView';
import { FlashcardImageItemView } from './FlashcardImageItemView';
import { FlashcardTextItemView } from './FlashcardTextItemView';
import { FlashcardVideoItemView } from './FlashcardVideoItemView';

interface Props {
  page: FlashcardPage;
  isCurrentPage: boolean;
  hasAllImagesLoaded: boolean;
}

/** The items of a card that asks nothing. Of its videos and sounds, one plays at a time. */
export function FlashcardPageItemView({ page, isCurrentPage, hasAllImagesLoaded }: Props) {
  const colors = cardColors(use(FlashcardActivityMetaDataContext));
  const [room, onLayout] = useComponentSize();
  const [lastStarted, setLastStarted] = useState<FlashcardPageItem>();
  const isImageOnly = isImageOnlyTemplate(page);
  const items = page.pageItems.filter(({ itemContent }) => itemContent);
  const sounds = items.filter(({ itemType }) => itemType === TYPE.AUDIO);
  const shown = items.filter((item) => !sounds.includes(item));

  const turnOf = (pageItem: FlashcardPageItem) => ({
    pageItem,
    mayPlay: isCurrentPage && (lastStarted ?? pageItem) === pageItem,
    onPlay: () => setLastStarted(pageItem),
  });

  function renderItem(item: FlashcardPageItem) {
    switch (item.itemType) {
      case TYPE.TEXT:
        return (
          <FlashcardTextItemView key={item.pageItemId} pageItem={item} style={styles.text} {...colors} />
        );
      case TYPE.IMAGE:
        return (
          <FlashcardImageItemView
            key={item.pageItemId}
            pageItem={item}
            resizeMode="contain"
            canCheckAspectRatio={!isImageOnly}
            isZooming={isCurrentPage}
            style={isImageOnly && [styles.wholeCard, { height: room?.height }]}
          />
        );
      case TYPE.VIDEO:
        return <FlashcardVideoItemView key={item.pageItemId} cardHeight={room?.height} {...turnOf(item)} />;
    }
  }

  return (
    <View style={CommonStyles.flex} onLayout={onLayout}>
      <CardScrollView
        contentContainerStyle={[
          shown.length === 1 && styles.centred,
          sounds.length > 0 && !isImageOnly && styles.aboveSound,
        ]}
      >
        {shown.map(renderItem)}
      </CardScrollView>
      <View style={styles.sounds}>
        {sounds.map((item, index) => (
          <FlashcardAudioItemView
            key={item.pageItemId}
            isCurrentPage={isCurrentPage}
            startsByItself={index === 0 && hasAllImagesLoaded}
            {...turnOf(item)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  centred: { justifyContent: 'center' },
  text: { paddingVertical: 16 },
  aboveSound: { paddingBottom: 60 },
  wholeCard: { backgroundColor: CurrentTheme.Theme.WHITE },
  sounds: { position: 'absolute', end: 20, bottom: 20, flexDirection: 'row', gap: 12 },
});
