import { useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { buildSettings } from '@/core/state/buildSettings';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { VideoPlayerProps } from './VideoPlayerProps';
import { VideoPlayerView } from './VideoPlayerView';

export function VideoGallery() {
  const store = buildSettings.ASSET_STORE_URL;
  const file = `${store}/video/practice.mp4`;

  return (
    <>
      <Specimen title="A stream, with its qualities and the progress strip">
        <Frame name="stream" url={`${store}/video/practice/master.m3u8`} hideProgressBar={false} />
      </Specimen>
      <Specimen title="A file with a poster">
        <Frame
          name="poster"
          url={file}
          showPoster
          poster={`${store}/img/safety.png`}
          posterResizeMode="cover"
        />
      </Specimen>
      <Specimen title="Minimal controls">
        <Frame name="minimal" url={file} showMinimalControls resizeMode="cover" />
      </Specimen>
      <Specimen title="View only">
        <Frame
          name="viewOnly"
          url={file}
          showOnlyView
          onViewPress={() => showNotice({ text: 'Tapped' })}
          onLongPress={() => showNotice({ text: 'Held' })}
        />
      </Specimen>
      <Specimen title="An address that fails">
        <Frame name="missing" url={`${store}/video/missing.mp4`} />
      </Specimen>
      <Specimen title="Playing by itself, without controls">
        <SelfPlaying url={file} />
      </Specimen>
    </>
  );
}

function SelfPlaying({ url }: { url: string }) {
  const [round, setRound] = useState(0);
  const [ends, setEnds] = useState(0);
  return (
    <>
      <Frame
        key={round}
        name="autoPlay"
        url={url}
        autoPlay
        hideControls
        disabled
        onEnd={() => setEnds(ends + 1)}
      />
      <AppText type={TextType.SNORMAL}>{`Ends reported: ${ends}`}</AppText>
      <AppButton title="Once more" onPress={() => setRound(round + 1)} />
    </>
  );
}

function Frame({ name, ...player }: VideoPlayerProps & { name: string }) {
  return (
    <View testID={`video-${name}`} style={styles.frame}>
      <VideoPlayerView {...player} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  frame: {
    width: '100%',
    maxWidth: 480,
    aspectRatio: 16 / 9,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: CurrentTheme.Theme.BLACK,
  },
});
