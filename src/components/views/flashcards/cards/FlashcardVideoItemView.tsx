import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { VideoPlayerHandle } from '@/components/video/VideoPlayerProps';
import { VideoPlayerView } from '@/components/video/VideoPlayerView';
import type { FlashcardPageItem } from '@/components/views/flashcards/FlashcardPageItem';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  pageItem: FlashcardPageItem;
  /** An upright video takes all of it. */
  cardHeight?: number;
  /** Turns false when the card is left, or something else on it starts. */
  mayPlay: boolean;
  onPlay: () => void;
}

export function FlashcardVideoItemView({ pageItem, cardHeight, mayPlay, onPlay }: Props) {
  const { isVertical, thumbnailConsumableUrl: poster } = pageItem.itemContent ?? {};
  const player = useRef<VideoPlayerHandle>(null);

  useEffect(() => {
    if (!mayPlay) player.current?.stopPlaying();
  }, [mayPlay]);

  return (
    <View style={[styles.box, isVertical ? { height: cardHeight } : styles.wide]}>
      <VideoPlayerView
        ref={player}
        url={pageItem.consumableMediaResourceUrl}
        showPoster={!!poster}
        poster={{ uri: poster }}
        onVideoPlayPauseStateChange={(paused) => paused || onPlay()}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  box: { width: '100%', backgroundColor: CurrentTheme.Theme.BLACK },
  wide: { aspectRatio: 16 / 9, marginVertical: 5 },
});
