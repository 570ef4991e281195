import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { YoutubePlayerView } from '@/components/youtube/YoutubePlayerView';
import type { Artifact } from '@/models/artifact/Artifact';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  artifact: Artifact;
  isAccessRestricted: boolean;
  /** The player has said something, so YouTube can be reached. */
  onReport: () => void;
  /** Must keep its identity. */
  onPlayingChange: (isPlaying: boolean) => void;
}

/** What the header and the system's bars take of a low window. */
const BARS_HEIGHT = 72;

/** The player and, since the header has no title, the video's name. */
export function ArtifactVideo({ artifact, isAccessRestricted, onReport, onPlayingChange }: Props) {
  const { enrollmentUrl: videoId, name, source } = artifact;
  const { height } = useWindowDimensions();
  // A player that is taken away has no last word.
  useEffect(() => () => onPlayingChange(false), [onPlayingChange, videoId, isAccessRestricted]);

  return (
    <>
      <View style={isAccessRestricted ? styles.notice : { maxHeight: height - BARS_HEIGHT }}>
        <YoutubePlayerView
          videoId={videoId}
          isAccessRestricted={isAccessRestricted}
          onChangeState={(state) => {
            onReport();
            if (state !== 'buffering') onPlayingChange(state === 'playing');
          }}
        />
      </View>
      {!!name && (
        <View style={styles.caption}>
          <AppText role="heading" type={TextType.LBOLD}>
            {name}
          </AppText>
          {!!source && (
            <AppText type={TextType.SNORMAL} style={styles.source}>
              {source}
            </AppText>
          )}
        </View>
      )}
    </>
  );
}

const styles = AppStyleSheet.create({
  notice: { paddingVertical: 16 },
  caption: { ...CommonStyles.readingColumn, gap: 2, padding: 16, paddingBottom: 6 },
  source: { color: CurrentTheme.Theme.GREY4 },
});
