import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { View } from 'react-native';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { BlobPaths } from '@/core/config/assetStore';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { Skill } from '@/models/skill/Skill';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The two parts of a skill score, and the way to a video that explains them. Open for as long as it is drawn. */
export function SkillScorePopUp({ scores, onClosed }: Pick<Skill, 'scores'> & { onClosed: () => void }) {
  const navigation = useNavigation();
  const box = useRef<ModalHandle>(null);
  const wantsVideo = useRef(false);
  const { skills, peopleAnalytics, adaptiveJourney } = texts();
  const title = skills.skillScore;

  function explain() {
    wantsVideo.current = true;
    box.current?.close();
  }

  function leave() {
    onClosed();
    if (wantsVideo.current)
      navigateTo(navigation, RouteNames.FULLSCREEN_VIDEO_VIEW, { url: BlobPaths.skillScoresVideo });
  }

  return (
    <ModalBox
      ref={box}
      isOpen
      swipeToClose
      accessibilityLabel={title}
      backdropColor={Theme.WHITE}
      backdropOpacity={0.4}
      style={styles.box}
      onClosed={leave}
    >
      <View style={styles.row}>
        <AppText role="heading" type={TextType.MBOLD} style={styles.label}>
          {title}
        </AppText>
        <CloseButton size={16} style={styles.close} onPress={() => box.current?.close()} />
      </View>
      <Part label={peopleAnalytics.assessmentScore} score={scores.Degree360AssessmentScore} />
      <Part label={adaptiveJourney.learningAgilityScore} score={scores.learningAgilityScore} />
      <AppTouchable role="link" style={styles.row} onPress={explain}>
        <AppText type={TextType.SEMIBOLD} style={styles.link}>
          {skills.seeSkillScoreCalculation}
        </AppText>
      </AppTouchable>
    </ModalBox>
  );
}

function Part({ label, score }: { label: string; score?: number }) {
  return (
    <View accessible style={[styles.row, styles.part]}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText type={TextType.LBOLD}>{Math.round(score ?? 0)}</AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { ...modalShadow(), maxWidth: 350, paddingHorizontal: 16, paddingVertical: 12 },
  row: { minHeight: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center', gap: 12 },
  part: { borderBottomWidth: 1, borderBottomColor: Theme.PALEGREY },
  label: { flex: 1 },
  close: { marginEnd: -12 },
  link: { flexShrink: 1, color: brandOn(Theme.WHITE) },
});
