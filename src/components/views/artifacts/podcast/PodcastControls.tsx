import { View } from 'react-native';

import { clockText } from '@/components/audio/clockText';
import { SKIP_BACK_SECONDS, SKIP_FORWARD_SECONDS } from '@/components/audio/SeekBar';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { dirProps } from '@/platform/direction/direction';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  current: number;
  total: number;
  isPlaying: boolean;
  playbackRate: number;
  onToggle: () => void;
  onSkip: (seconds: number) => void;
  onPressSpeed: () => void;
}

/** Up to here the time and the speed grow with the learner's font: the row is narrow. */
const MOST_FONT_SCALE = 1.3;

export function PodcastControls({ current, total, isPlaying, playbackRate, ...props }: Props) {
  const { play, pause, playbackSpeedOption } = texts().video;
  const speed = `${playbackRate} x`;

  return (
    <View style={styles.row}>
      <View style={styles.side}>
        <View {...dirProps('ltr')}>
          <AppText type={TextType.XSSEMIBOLD} maxFontSizeMultiplier={MOST_FONT_SCALE} style={styles.text}>
            {`${clockText(current)} / ${clockText(total)}`}
          </AppText>
        </View>
      </View>
      <View {...dirProps('ltr', styles.transport)}>
        <SkipButton seconds={-SKIP_BACK_SECONDS} onSkip={props.onSkip} />
        <AppTouchable
          touchableNeutral
          aria-label={isPlaying ? pause : play}
          style={[styles.play, !isPlaying && styles.triangle]}
          onPress={props.onToggle}
        >
          <Glyph
            name={isPlaying ? AppImages.pauseSVG : AppImages.audioPlay}
            size={isPlaying ? 30 : 22}
            color={Theme.WHITE}
          />
        </AppTouchable>
        <SkipButton seconds={SKIP_FORWARD_SECONDS} onSkip={props.onSkip} />
      </View>
      <View style={[styles.side, styles.end]}>
        <AppTouchable
          touchableNeutral
          aria-label={`${playbackSpeedOption}, ${speed}`}
          style={styles.button}
          onPress={props.onPressSpeed}
        >
          <View {...dirProps('ltr', styles.speed)}>
            <AppText type={TextType.XSSEMIBOLD} maxFontSizeMultiplier={MOST_FONT_SCALE} style={styles.text}>
              {speed}
            </AppText>
          </View>
        </AppTouchable>
      </View>
    </View>
  );
}

function SkipButton({ seconds, onSkip }: Pick<Props, 'onSkip'> & { seconds: number }) {
  const { skipBack, skipForward } = texts().artifact;
  const count = Math.abs(seconds);
  return (
    <AppTouchable
      touchableNeutral
      aria-label={stringTemplateParser(seconds < 0 ? skipBack : skipForward, { count })}
      style={styles.button}
      onPress={() => onSkip(seconds)}
    >
      <Glyph
        name={seconds < 0 ? AppImages.audioBackward : AppImages.audioForward}
        size={32}
        color={Theme.WHITE}
      />
      <AppText type={TextType.XXSBOLD} maxFontSizeMultiplier={1} style={styles.seconds}>
        {count}
      </AppText>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  side: { flex: 1, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  text: { color: Theme.AUDIO_CONTROL_COLOR, writingDirection: 'ltr', fontVariant: ['tabular-nums'] },
  transport: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: { ...centred, minWidth: TOUCH_TARGET, height: TOUCH_TARGET },
  seconds: { position: 'absolute', paddingTop: 2, color: Theme.WHITE },
  play: {
    ...centred,
    width: 60,
    height: 60,
    borderRadius: 30,
    backgroundColor: Theme.AUDIO_PLAY_BUTTON_BACKGROUND,
  },
  triangle: { paddingStart: 4 },
  speed: {
    ...centred,
    minWidth: 50,
    minHeight: 24,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: Theme.AUDIO_SPEED_COLOR,
  },
});
