import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { HEADER_FONT_SCALE } from '@/navigation/headers/HeaderButton';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LiveModuleViewDimensions } from './LiveModuleViewDimensions';

interface Props {
  title?: string;
  instructorName?: string;
  /** How sound and picture fare, where there is something to say. */
  avNotice: string;
}

/** The class's name, and at the end the room where the instructor's picture stands. */
export function ClassHeader({ title, instructorName, avNotice }: Props) {
  const { top } = useSafeAreaInsets();
  const by = stringTemplateParser(texts().liveClass.byInstructor, { name: instructorName });
  const notice = avNotice.trim();

  return (
    <LinearGradient colors={HEADER_COLORS} style={{ paddingTop: top }}>
      <View style={styles.header}>
        <View style={styles.title}>
          <AppText
            type={TextType.MBOLD}
            maxFontSizeMultiplier={HEADER_FONT_SCALE}
            numberOfLines={2}
            style={styles.text}
            role="heading"
          >
            {title}
          </AppText>
          {instructorName ? (
            <AppText
              type={TextType.SNORMAL}
              maxFontSizeMultiplier={HEADER_FONT_SCALE}
              numberOfLines={1}
              style={styles.text}
            >
              {by}
            </AppText>
          ) : null}
          {notice ? (
            <AppView key={notice} animate animation="flash" duration={2000} style={styles.notice}>
              <AppText
                type={TextType.XSSEMIBOLD}
                maxFontSizeMultiplier={HEADER_FONT_SCALE}
                numberOfLines={2}
                style={styles.text}
                aria-live="polite"
              >
                {notice}
              </AppText>
            </AppView>
          ) : null}
        </View>
        <View style={styles.picture} />
      </View>
    </LinearGradient>
  );
}

const { Theme } = CurrentTheme;
export const HEADER_COLORS = [Theme.GRADIENT2, Theme.GRADIENT1] as const;

const { headerHeight, headerTitleFlex, avBoxFlex } = LiveModuleViewDimensions;

const styles = AppStyleSheet.create({
  header: { flexDirection: 'row', height: headerHeight },
  title: { flex: headerTitleFlex, justifyContent: 'center', gap: 4, paddingStart: 16 },
  picture: { flex: avBoxFlex },
  text: { color: Theme.WHITE },
  notice: { marginTop: 4 },
});
