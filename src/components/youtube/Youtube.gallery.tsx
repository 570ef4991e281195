import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { YoutubePlayerView } from './YoutubePlayerView';
import { YouTubeThumbnailView } from './YouTubeThumbnailView';

const VIDEO_ID = 'acmeYT01151';

export function YoutubeGallery() {
  return (
    <>
      <Specimen title="The player">
        <View style={styles.frame}>
          <YoutubePlayerView videoId={VIDEO_ID} />
        </View>
      </Specimen>
      <Specimen title="A thumbnail that can be pressed">
        <View style={styles.frame}>
          <YouTubeThumbnailView videoId={VIDEO_ID} onPress={(text) => showNotice({ text })} />
        </View>
      </Specimen>
      <Specimen title="Out of reach">
        <YoutubePlayerView videoId={VIDEO_ID} isAccessRestricted />
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({
  frame: { width: '100%', maxWidth: 480, aspectRatio: 16 / 9 },
});
