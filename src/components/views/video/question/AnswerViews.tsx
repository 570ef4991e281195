import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { SvgImage, type SvgImageProps } from '@/components/images/SvgImage';
import { Announcement } from '@/components/text/Announcement';
import { AppText, TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

export function RightAnswerView({ isLandscape }: { isLandscape: boolean }) {
  const { brilliant, thatIsTheRightAnswer, happyLearning } = texts().video;
  return (
    <Verdict
      isLandscape={isLandscape}
      drawing={IllustrationNames.quizHurryVIEW}
      color={Theme.SUCCESS}
      lines={[brilliant, thatIsTheRightAnswer, happyLearning]}
    />
  );
}

interface WrongProps {
  isLandscape: boolean;
  onReWatch: () => void;
  onRetake: () => void;
}

export function WrongAnswerView({ isLandscape, onReWatch, onRetake }: WrongProps) {
  const { video, common } = texts();
  return (
    <Verdict
      isLandscape={isLandscape}
      drawing={IllustrationNames.quizOppsVIEW}
      color={Theme.ALERT}
      lines={[video.oopsText, video.notTheRightAnswer, common.tryAgainText]}
    >
      <View style={styles.buttons}>
        <Choice title={video.reWatchClip} onPress={onReWatch} />
        {!AppConfig.isTajulesBuzz() && <Choice title={video.reTakeQuestion} onPress={onRetake} />}
      </View>
    </Verdict>
  );
}

interface VerdictProps {
  isLandscape: boolean;
  drawing: SvgImageProps['source'];
  color: string;
  /** The first is the heading. */
  lines: string[];
  children?: ReactNode;
}

function Verdict({ isLandscape, drawing, color, lines, children }: VerdictProps) {
  return (
    <ScrollView bounces={false} contentContainerStyle={[styles.page, isLandscape && styles.sideBySide]}>
      <SvgImage source={drawing} width={250} height={250} />
      <View style={styles.column}>
        <Announcement text={lines.join(' ')} />
        <View accessible role="alert">
          {lines.map((line, index) => (
            <AppText
              key={index}
              type={index === 0 ? TextType.XLBOLD : TextType.MBOLD}
              style={[styles.line, { color }]}
            >
              {line}
            </AppText>
          ))}
        </View>
        {children}
      </View>
    </ScrollView>
  );
}

function Choice({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <AppButton
      buttonNeutral
      title={title}
      numberOfLines={2}
      textType={TextType.BOLD}
      containerStyle={styles.button}
      textStyle={styles.buttonText}
      onPress={() => onPress()}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'center' },
  column: { width: 280, maxWidth: '100%' },
  line: { marginBottom: 4, textAlign: 'center' },
  buttons: { gap: 12, marginTop: 20 },
  button: { backgroundColor: Theme.ACCENTCOLOR },
  buttonText: { color: whiteIfVisibleOn(Theme.ACCENTCOLOR) },
});
