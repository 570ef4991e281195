import { useState } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const LINES = 2;

/** The first two lines. Where there are more, they can be opened and closed. */
export function ManagerRemarks({ remarks }: { remarks: string }) {
  const [isExpanded, setIsExpanded] = useState(false);
  const [wholeHeight, setWholeHeight] = useState(0);
  const [shortHeight, setShortHeight] = useState(Infinity);
  const { showMore, showLess } = texts().mySkills;

  return (
    <View style={styles.box}>
      <AppText
        numberOfLines={isExpanded ? undefined : LINES}
        onLayout={({ nativeEvent }) => !isExpanded && setShortHeight(nativeEvent.layout.height)}
      >
        {remarks}
      </AppText>
      {/* Unseen, to measure the whole. */}
      <View aria-hidden testID="clipped-remarks" style={styles.measure}>
        <View onLayout={({ nativeEvent }) => setWholeHeight(nativeEvent.layout.height)}>
          <AppText>{remarks}</AppText>
        </View>
      </View>
      {wholeHeight > shortHeight + 1 && (
        <AppTouchable style={styles.toggle} onPress={() => setIsExpanded(!isExpanded)}>
          <AppText type={TextType.SEMIBOLD} style={styles.toggleText}>
            {isExpanded ? showLess : showMore}
          </AppText>
        </AppTouchable>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;
const PADDING = 16;

const styles = AppStyleSheet.create({
  box: {
    padding: PADDING,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Theme.BORDER6,
    backgroundColor: Theme.WHITE,
  },
  measure: {
    position: 'absolute',
    top: 0,
    start: PADDING,
    end: PADDING,
    height: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  toggle: { alignSelf: 'flex-start', minHeight: TOUCH_TARGET, justifyContent: 'center' },
  toggleText: { color: brandOn(Theme.WHITE) },
});
