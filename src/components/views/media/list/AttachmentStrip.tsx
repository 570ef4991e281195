import { useIsFocused } from '@react-navigation/native';
import { useWindowDimensions } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { Pager, type PagerPlace } from '@/components/pager/Pager';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, READING_WIDTH } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { AttachmentListProps } from './AttachmentListProps';
import { AttachmentStripTile } from './AttachmentStripTile';

const { Theme } = CurrentTheme;
const ARROW_SIZE = 36;

/** One large tile at a time, with arrows to the others. */
export function AttachmentStrip({ list }: { list: AttachmentListProps }) {
  const isFocused = useIsFocused();
  const height = (Math.min(useWindowDimensions().width, READING_WIDTH) * 9) / 16 - 10;

  return (
    <Pager
      testID="attachmentStrip"
      items={list.attachments}
      builtAround={1}
      style={[{ height }, list.containerStyle]}
      renderIndicator={(place) => <Arrows {...place} />}
      renderPage={(attachment, { index, isCurrent }) => (
        <AttachmentStripTile
          key={attachment.attachmentId}
          list={list}
          attachment={attachment}
          index={index}
          isFocused={isFocused && isCurrent}
        />
      )}
    />
  );
}

function Arrows({ index, count, goTo }: PagerPlace) {
  return (
    <>
      {index > 0 && <Arrow to="previous" onPress={() => goTo(index - 1)} />}
      {index < count - 1 && <Arrow to="next" onPress={() => goTo(index + 1)} />}
    </>
  );
}

function Arrow({ to, onPress }: { to: 'previous' | 'next'; onPress: () => void }) {
  return (
    <AppTouchable
      touchableNeutral
      aria-label={texts().attachments[to]}
      hitSlop={hitSlopFor(ARROW_SIZE)}
      style={[styles.arrow, styles[to], CommonStyles.shadowView]}
      onPress={onPress}
    >
      <Glyph
        directionSense
        name={to === 'next' ? AppImages.rightArrowSVG : AppImages.backiOSSVG}
        color={brandOn(Theme.WHITE)}
      />
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  arrow: {
    position: 'absolute',
    top: '50%',
    marginTop: -ARROW_SIZE / 2,
    width: ARROW_SIZE,
    height: ARROW_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ARROW_SIZE / 2,
    backgroundColor: Theme.WHITE,
  },
  previous: { start: 8 },
  next: { end: 8 },
});
