import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppButton } from '@/components/buttons/AppButton';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { modalLayout } from '@/components/dialogs/modalLayout';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { Glyph } from '@/components/images/Glyph';
import { SvgImage } from '@/components/images/SvgImage';
import { useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { ContentLanguageOption } from '@/components/views/activities/utils/contentLanguages';
import { texts } from '@/language/texts';
import type { QuizQuestionAnswer } from '@/models/quiz/QuizQuestionAnswer';
import { addAlphaToColor, brandOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { instructionRows } from './instructionRows';
import { LanguageChoice } from './LanguageChoice';
import { type QuizStart, useQuizStart } from './useQuizStart';

interface Props extends QuizStart {
  activityName?: string;
  quizQuestionAnswers: QuizQuestionAnswer[];
  multiSelectOptionEnabled?: boolean;
  canShowTranslate?: boolean;
  languages?: ContentLanguageOption[];
  selectedLanguageId?: string;
  onChangeLanguage?: (language: ContentLanguageOption) => void;
  onBack: () => void;
}

/** The instructions before an attempt. */
export function QuizNotStartedView(props: Props) {
  const { quiz } = texts().activity;
  const { isStarting, start } = useQuizStart(props);
  const rows = instructionRows(
    props.quizSettings,
    props.quizQuestionAnswers.length,
    !!props.multiSelectOptionEnabled,
  );

  return (
    <RisingCard name={props.activityName}>
      <View style={styles.heading}>
        <AppText role="heading" type={TextType.LBOLD} style={styles.title}>
          {quiz.instructions}
        </AppText>
        <CloseButton size={16} onPress={props.onBack} />
      </View>
      <ScrollView bounces={false} contentContainerStyle={styles.rows}>
        {rows.map(({ glyph, text }) => (
          <Row key={text} text={text}>
            <Glyph name={glyph} size={20} color={tint} />
          </Row>
        ))}
        {props.canShowTranslate && (
          <View style={styles.language}>
            <Row text={quiz.chooseYourLanguage}>
              <SvgImage source={IllustrationNames.translateView} fill={tint} />
            </Row>
            <LanguageChoice {...props} languages={props.languages ?? []} disabled={isStarting} />
          </View>
        )}
      </ScrollView>
      <AppButton
        buttonNeutral
        title={quiz.startNow}
        textType={TextType.BOLD}
        showSpinner={isStarting}
        containerStyle={styles.start}
        onPress={() => void start()}
      />
    </RisingCard>
  );
}

/** On a phone held sideways the rules need all the room. */
const LOWEST_WITH_NAME = 500;

/** Looks like a dialogue but is the page itself: nothing lies behind it, and the device's back reaches the player. */
function RisingCard({ name, children }: { name?: string; children: ReactNode }) {
  const layout = modalLayout('center', useSafeAreaInsets(), styles.card);
  const { height } = useWindowDimensions();
  const [translateY] = useState(() => new Animated.Value(height));

  useEffect(() => {
    const rise = Animated.timing(translateY, {
      toValue: 0,
      duration: 250,
      easing: Easing.elastic(0.5),
      useNativeDriver,
    });
    rise.start();
    return () => rise.stop();
  }, [translateY]);

  return (
    <View style={[styles.page, layout.stage]}>
      <AppStatusBar translucent barStyle={BarStyle.LIGHT} />
      <View style={styles.band} />
      {height >= LOWEST_WITH_NAME && (
        <AppText type={TextType.XLBOLD} numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
      )}
      <Animated.View style={[layout.box, { transform: [{ translateY }] }]}>{children}</Animated.View>
    </View>
  );
}

function Row({ text, children }: { text: string; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <View style={styles.sign}>{children}</View>
      <AppText type={TextType.SEMIBOLD} style={styles.rowText}>
        {text}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;
const tint = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  page: { flex: 1, alignItems: 'center', overflow: 'hidden', backgroundColor: Theme.WHITE_3 },
  band: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    bottom: '50%',
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  name: {
    marginBottom: 24,
    paddingHorizontal: 24,
    textAlign: 'center',
    color: whiteIfVisibleOn(Theme.PRIMARYCOLOR),
  },
  card: { ...modalShadow(), flexShrink: 1, maxWidth: 440, borderRadius: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', paddingTop: 16, paddingStart: 24, paddingEnd: 8 },
  title: { flex: 1, color: Theme.BLACK2 },
  rows: { gap: 12, paddingHorizontal: 24, paddingTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  sign: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.08),
  },
  rowText: { flex: 1 },
  language: { gap: 12 },
  start: { minHeight: 48, margin: 24 },
});
