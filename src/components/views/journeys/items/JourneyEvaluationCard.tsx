import type { ScreenNavigator } from '@/core/navigateTo';
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { texts } from '@/language/texts';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import {
  getEvaluationCategoriesStatus,
  isOwnAnswerDue,
  isSurvey,
  isSurveyExpired,
} from '@/models/journey/evaluationProgress';
import type { JourneyEvaluation } from '@/models/journey/JourneyJson';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { EvaluationSteps } from './EvaluationSteps';
import { useLaunch } from './launch';
import { LockVeil } from './LockVeil';
import { ProgressLine } from './ProgressLine';
import { StartButton } from './StartButton';

interface Props {
  item: JourneyEvaluation;
  navigation: ScreenNavigator;
  isLocked: boolean;
  isCompleted: boolean;
  isInProgress: boolean;
}

export function JourneyEvaluationCard({ item, navigation, isLocked, isCompleted, isInProgress }: Props) {
  const { launch, isOpening } = useLaunch(item, { navigation, isLocked });
  const { evaluationCategory: category, evaluationType: type } = item;
  const color = EvaluationHelper.getEvaluationCategoryIconColor(category, type);
  const onColor = whiteIfVisibleOn(color);
  const isExpired = isSurveyExpired(item);
  const showsSteps = isInProgress && !isSurvey(item);
  const canStart = !isCompleted && !isExpired && (!showsSteps || isOwnAnswerDue(item.userCompletion));

  return (
    <View style={styles.card}>
      <View style={[styles.band, { backgroundColor: color }]}>
        <Glyph
          name={EvaluationHelper.getEvaluationCategoryWithoutBgIcon(category, type)}
          size={32}
          color={onColor}
        />
        <AppText
          type={TextType.BOLD}
          numberOfLines={linesInLargeFont(2)}
          style={[styles.name, { color: onColor }]}
        >
          {item.evaluationName}
        </AppText>
      </View>
      {isCompleted && <Completed />}
      {showsSteps && <EvaluationSteps steps={getEvaluationCategoriesStatus(item.userCompletion)} />}
      {canStart && <StartButton isLocked={isLocked} isOpening={isOpening} onPress={launch} />}
      {isExpired && <View style={styles.foot} />}
      {isLocked ? <LockVeil /> : isExpired && <ExpiredVeil />}
    </View>
  );
}

function Completed() {
  return (
    <View style={styles.foot}>
      <AppText type={TextType.SSEMIBOLD} style={styles.quiet}>
        {texts().common.completedText}
      </AppText>
      <ProgressLine percent={100} color={Theme.SUCCESS} />
    </View>
  );
}

function ExpiredVeil() {
  const { common, journey } = texts();
  return (
    <View style={[StyleSheet.absoluteFill, styles.expired]}>
      <TagView text={common.expiredText} ctrStyle={styles.badge} />
      <View style={styles.reason}>
        <Glyph name={AppImages.information} size={14} color={Theme.WHITE} />
        <AppText type={TextType.XSNORMAL} style={styles.white}>
          {journey.surveyExpired}
        </AppText>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { ...CommonStyles.shadowView, padding: 8, borderRadius: 3, backgroundColor: Theme.WHITE },
  band: {
    minHeight: Layout.FEEDBACK_FIRST_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 4,
  },
  name: { flex: 1 },
  foot: {
    minHeight: Layout.FEEDBACK_SECOND_ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    // The line runs along the card's own edge.
    margin: -8,
    marginTop: 0,
    paddingBottom: 4,
  },
  quiet: { color: Theme.NEUTRALCOLOR },
  expired: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    borderRadius: 3,
    backgroundColor: Theme.DASHBOARD_GRADIENT,
  },
  badge: { alignSelf: 'center', minWidth: 100, justifyContent: 'center', backgroundColor: Theme.ALERT },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  white: { flexShrink: 1, color: Theme.WHITE },
});
