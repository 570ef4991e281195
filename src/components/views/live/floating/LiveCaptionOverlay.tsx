import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { DeclaredPieces } from '@/navigation/slots';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The box has room for two lines of it. */
const MOST_FONT_SCALE = 1.3;

/** What is being said in a minimised live session: the latest caption, and of a long one its newest words. */
export function LiveCaptionOverlay({ translatedMessages }: DeclaredPieces['LiveCaptionOverlay']) {
  const box = useRef<ScrollView>(null);
  const latest = translatedMessages.at(-1);
  if (!latest) return null;

  return (
    <View style={styles.place} pointerEvents="none">
      <ScrollView
        ref={box}
        scrollEnabled={false}
        showsVerticalScrollIndicator={false}
        style={styles.box}
        contentContainerStyle={styles.line}
        onContentSizeChange={() => box.current?.scrollToEnd()}
        testID="live-captions-clipped"
      >
        <AppText type={TextType.SSEMIBOLD} maxFontSizeMultiplier={MOST_FONT_SCALE} style={styles.speaker}>
          {latest.displayName}
        </AppText>
        {latest.isInstructor && (
          <LinearGradient
            colors={BADGE_COLORS}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.badge}
          >
            <AppText
              type={TextType.XSSEMIBOLD}
              maxFontSizeMultiplier={MOST_FONT_SCALE}
              style={styles.badgeText}
            >
              {texts().liveClass.facilitator}
            </AppText>
          </LinearGradient>
        )}
        {/* On its own, it stays beside the speaker whichever way the words run. */}
        <AppText type={TextType.SNORMAL} trimSpaces={false} style={styles.words}>
          {' : '}
        </AppText>
        <AppText type={TextType.SNORMAL} style={styles.words}>
          {latest.content}
        </AppText>
      </ScrollView>
    </View>
  );
}

const {
  PRIMARYCOLOR,
  JOURNEY_SKILL,
  PONDREL_CHAT_BG,
  PONDREL_TRANSLATION_COLOR,
  PONDREL_TRANSLATION_USER,
  WHITE,
} = CurrentTheme.Theme;
const BADGE_COLORS = [PRIMARYCOLOR, JOURNEY_SKILL] as const;

const styles = AppStyleSheet.create({
  place: { position: 'absolute', start: 0, end: 0, bottom: 100, alignItems: 'center' },
  box: {
    width: '90%',
    maxWidth: 640,
    minHeight: 40,
    maxHeight: 60,
    flexGrow: 0,
    borderRadius: 8,
    backgroundColor: PONDREL_CHAT_BG,
  },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    minHeight: 40,
    alignItems: 'center',
    alignContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  speaker: { color: PONDREL_TRANSLATION_USER },
  badge: { marginStart: 4, paddingHorizontal: 6, borderRadius: 8 },
  badgeText: { color: WHITE },
  words: { color: PONDREL_TRANSLATION_COLOR },
});
