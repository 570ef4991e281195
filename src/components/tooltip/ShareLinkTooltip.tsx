import { useEffect, useRef, useState } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { emptyFn } from '@/core/base/emptyFn';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Tooltip } from './Tooltip';

interface Props {
  /** Copies the link. When that fails, or answers false, nothing is called copied. */
  copyUrlOnPress?: () => Promise<unknown>;
  /** The hint comes up by itself as long as this is false, which `setIsTooltipDisplayed` must then end. */
  isTooltipDisplayed?: boolean;
  setIsTooltipDisplayed?: (isDisplayed: boolean) => void;
  /** What the glyph does. */
  tooltipMessage: string;
  /** Of the glyph. */
  tooltipSize?: number;
  childStyle?: StyleProp<ViewStyle>;
}

const PAUSE_BEFORE_COPIED_MS = 700;
const COPIED_MS = 3000;
const BOX = 30;

/** The glyph that copies a link to what it stands beside. */
export function ShareLinkTooltip({
  copyUrlOnPress,
  isTooltipDisplayed = false,
  setIsTooltipDisplayed = emptyFn,
  tooltipMessage,
  tooltipSize = 14,
  childStyle,
}: Props) {
  const [bubble, setBubble] = useState<'hint' | 'copied'>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isCopied = bubble === 'copied';

  const showHint = useLatestCallback(() => {
    setBubble('hint');
    setIsTooltipDisplayed(true);
  });
  useEffect(() => {
    if (!isTooltipDisplayed) showHint();
  }, [isTooltipDisplayed, showHint]);

  useEffect(() => () => clearTimeout(timer.current), []);

  function next(shown: typeof bubble, pause: number, andThen?: () => void) {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setBubble(shown);
      andThen?.();
    }, pause);
  }

  async function copy() {
    setBubble(undefined);
    const isOnClipboard = await copyUrlOnPress?.().catch(() => false);
    if (isOnClipboard) next('copied', PAUSE_BEFORE_COPIED_MS, () => next(undefined, COPIED_MS));
  }

  return (
    <Tooltip
      visible={!!bubble}
      text={isCopied ? texts().common.copied : tooltipMessage}
      color={CurrentTheme.Theme.BLACK}
      style={childStyle}
      onClose={() => setBubble(undefined)}
    >
      <AppTouchable
        borderLessRipple
        aria-label={tooltipMessage}
        disabled={isCopied}
        hitSlop={hitSlopFor(BOX)}
        style={styles.box}
        onPress={() => void copy()}
      >
        <Glyph
          name={isCopied ? AppImages.tickSVG : AppImages.copyChain}
          size={tooltipSize}
          color={visibleAnywhere(
            isCopied ? CurrentTheme.Theme.COMPLETED_TEXT : CurrentTheme.Theme.NEUTRALCOLOR,
          )}
        />
      </AppTouchable>
    </Tooltip>
  );
}

const styles = AppStyleSheet.create({
  box: { width: BOX, height: BOX, alignItems: 'center', justifyContent: 'center' },
});
