import { View } from 'react-native';

import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { DateUtils } from '@/core/base/DateUtils';
import { texts } from '@/language/texts';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { type ItemProgress, STARTED_MARK } from '@/models/journey/getModuleStatus';
import { convertMinutesToHumanizeForm } from '@/models/journey/journeyDurations';
import { JourneyModule } from '@/models/journey/JourneyModule';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { JourneyLearningItemRowProps } from './JourneyLearningItemRow';
import { ProgressLine } from './ProgressLine';
import { StartButton } from './StartButton';

interface Props extends Pick<JourneyLearningItemRowProps, 'item'> {
  progress: ItemProgress;
  isStandardJourney: boolean;
  isLocked: boolean;
  isOpening: boolean;
  onLaunch: () => void;
}

/** How far the learner is with the item, and the way into it. */
export function JourneyLearningItemActionRow(props: Props) {
  const { item, progress, isLocked, isOpening, onLaunch } = props;
  if (isOpening) return <AppLoader size="small" style={[CommonStyles.noFlex, styles.row]} />;
  if (progress.isInProgress) return <InProgress {...props} />;
  if (progress.isCompleted) return <Completed {...props} />;
  if (progress.isNotStarted)
    return progress.moduleStatus ? (
      <AppTouchable disabled={isLocked} style={styles.row} onPress={onLaunch}>
        <AppText type={TextType.SSEMIBOLD} numberOfLines={2} style={styles.quiet}>
          {progress.moduleStatus}
        </AppText>
      </AppTouchable>
    ) : (
      <StartButton isLocked={isLocked} onPress={onLaunch} />
    );
  if (progress.isReopened)
    return (
      <View style={styles.row}>
        <AppText type={TextType.SSEMIBOLD} style={styles.reopened}>
          Reopened
        </AppText>
      </View>
    );
  // Also for what is complete without a date: whatever the record says, there is a way in.
  const title = item.moduleType === ModuleTypes.OJT ? texts().ojt.viewOJT : undefined;
  return <StartButton title={title} isLocked={isLocked} onPress={onLaunch} />;
}

function InProgress({ item, progress, isLocked, onLaunch }: Props) {
  const isAwaited = item.moduleType === ModuleTypes.MOOC && item.completionPercentage === STARTED_MARK;
  return (
    <AppTouchable disabled={isLocked} style={[styles.row, styles.inProgress]} onPress={onLaunch}>
      <AppText type={TextType.SSEMIBOLD} numberOfLines={2} style={isAwaited ? styles.awaited : styles.link}>
        {isAwaited ? texts().journey.awaitCompletionStatus : 'Continue Learning'}
      </AppText>
      {!isAwaited && <ProgressLine percent={progress.completionPercentage} color={Theme.WARNING} />}
    </AppTouchable>
  );
}

function Completed({ item, isStandardJourney, isLocked, onLaunch }: Props) {
  const minutes = item instanceof JourneyModule ? 0 : item.learningHours;
  return (
    <AppTouchable
      disabled={isLocked}
      style={[styles.completed, !isStandardJourney && styles.withHours]}
      onPress={onLaunch}
    >
      {!isStandardJourney && (
        <AppText type={TextType.SNORMAL} style={styles.quiet}>
          {`Learning Hours Completed : ${convertMinutesToHumanizeForm(minutes)}`}
        </AppText>
      )}
      <View style={styles.dates}>
        <Day label="Started on" date={item.enrolledOn ?? item.startedOn} />
        <Day label="Completed on" date={item.completedOn} />
      </View>
      <ProgressLine percent={100} color={Theme.SUCCESS} />
    </AppTouchable>
  );
}

function Day({ label, date }: { label: string; date: string | null | undefined }) {
  return (
    <View style={CommonStyles.flex}>
      {!!date && (
        <>
          <AppText type={TextType.XSNORMAL} style={styles.quiet}>
            {label}
          </AppText>
          <AppText type={TextType.SSEMIBOLD} style={styles.centred}>
            {DateUtils.formatDate(date, "DD MMM' YYYY")}
          </AppText>
        </>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: {
    minHeight: Layout.MODULE_SECOND_ROW_HEIGHT_NOT_STARTED,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  inProgress: { minHeight: Layout.MODULE_SECOND_ROW_HEIGHT_IN_PROGRESS },
  quiet: { textAlign: 'center', color: Theme.NEUTRALCOLOR },
  awaited: { textAlign: 'center', color: Theme.JOURNEY_WARNING_COLOR },
  link: { textAlign: 'center', color: brandOn(Theme.WHITE) },
  reopened: { color: Theme.ALERT },
  completed: {
    minHeight: Layout.STANDARD_JOURNEY_MODULE_SECOND_ROW_HEIGHT,
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    paddingBottom: 12,
  },
  withHours: { minHeight: Layout.MODULE_SECOND_ROW_HEIGHT },
  // Clear of the card's toggle in the middle.
  dates: { flexDirection: 'row', gap: 32 },
  centred: { textAlign: 'center' },
});
