import { StyleSheet, View } from 'react-native';

import type { Stretch } from '@/components/views/video/model/stretches';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { percentOf } from './percentOf';

interface Props {
  playbackData: Stretch[];
  /** In the stretches' unit. */
  playbackDuration: number;
}

/** The watched stretches, on the track that holds it. */
export function PlaybackIndicator({ playbackData, playbackDuration }: Props) {
  return playbackData.map(({ start, end }) => (
    <View
      key={start}
      testID="watchedStretch"
      style={[
        styles.stretch,
        { start: percentOf(start, playbackDuration), width: percentOf(end - start, playbackDuration) },
      ]}
    />
  ));
}

const styles = StyleSheet.create({
  stretch: { position: 'absolute', top: 0, bottom: 0, backgroundColor: CurrentTheme.Theme.SUCCESS },
});
