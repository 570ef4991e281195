import { useRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { texts } from '@/language/texts';
import type { Journey } from '@/models/journey/Journey';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { JourneyCompletionPointsModal } from './JourneyCompletionPointsModal';

/** The points of a completed journey, with the congratulations behind them. */
export function PointsBadge({ journey: { name, points } }: { journey: Journey }) {
  const modal = useRef<ModalHandle>(null);
  const { pointShort, pointsShort } = texts().leaderBoard;
  return (
    <>
      <AppTouchable
        touchableNeutral
        hitSlop={hitSlopFor(TOUCH_TARGET, 32)}
        style={styles.badge}
        onPress={() => modal.current?.open()}
      >
        <SvgImage source={IllustrationNames.pointsStar} />
        <AppText type={TextType.BOLD} numberOfLines={1} style={styles.points}>
          {`${points}${points > 1 ? pointsShort : pointShort}`}
        </AppText>
      </AppTouchable>
      <JourneyCompletionPointsModal
        ref={modal}
        journey={{ journeyName: name, points }}
        onClose={() => modal.current?.close()}
      />
    </>
  );
}

const styles = AppStyleSheet.create({
  badge: {
    minHeight: 32,
    marginStart: 'auto',
    paddingStart: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
  points: { color: brandOn(CurrentTheme.Theme.WHITE) },
});
