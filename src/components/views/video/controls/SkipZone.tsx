import { Pressable, StyleSheet } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { noFocusRing } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { takesSidewaysDrags } from '@/platform/direction/sideways';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { SkipDirection } from './useDoubleTapSkip';

interface Props {
  direction: SkipDirection;
  width: number;
  /** Of either zone: below 0 for backward. */
  pendingSeconds: number;
  onTap: (direction: SkipDirection) => void;
}

/** One side of the picture, which takes double taps. A screen reader skips with the seek bar instead. */
export function SkipZone({ direction, width, pendingSeconds, onTap }: Props) {
  const isForward = direction > 0;
  const duration = pendingSeconds * direction;
  return (
    <Pressable
      testID={isForward ? 'skipForward' : 'skipBackward'}
      accessible={false}
      tabIndex={-1}
      style={[styles.zone, isForward ? styles.atEnd : styles.atStart, { width }]}
      onPress={() => onTap(direction)}
    >
      <Glyph name={isForward ? AppImages.videoForward : AppImages.videoBackward} color={WHITE} />
      {duration > 0 && (
        <AppText type={TextType.SSEMIBOLD} numberOfLines={1} style={styles.seconds}>
          {stringTemplateParser(texts().module.tenSecondsText, { duration })}
        </AppText>
      )}
    </Pressable>
  );
}

const { WHITE } = CurrentTheme.Theme;

const styles = StyleSheet.create({
  zone: {
    ...noFocusRing,
    ...takesSidewaysDrags,
    position: 'absolute',
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  atStart: { start: 0 },
  atEnd: { end: 0 },
  // Below the sign, which stays in line with the play control.
  seconds: {
    position: 'absolute',
    top: '50%',
    start: 0,
    end: 0,
    marginTop: 16,
    textAlign: 'center',
    color: WHITE,
  },
});
