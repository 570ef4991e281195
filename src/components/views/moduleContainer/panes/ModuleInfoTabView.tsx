import type { Ref } from 'react';
import { View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { ReadMoreHtmlView } from '@/components/ReadMoreHtmlView/ReadMoreHtmlView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { ActivityRowItem } from '@/components/views/activities/ActivityRowItem';
import { ModuleEndRow } from '@/components/views/modules/certificate/ModuleEndRow';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { Activity } from '@/models/activity/Activity';
import { AppImages } from '@/theme/AppImages';

import type { ActivityListProps } from './ActivityListProps';
import { endRowsOf, nextActivityIndex, refusalOf } from './listRules';

interface Props {
  list: ActivityListProps;
  /** Goes to the activity at `rowToShow`; past the last one, to the rows of survey and certificate. */
  rowRef: Ref<View>;
  rowToShow: number;
  stopAnimation: boolean;
  isFetchingCertificate: boolean;
  onAutoStart: () => void;
  onPressCertificate: () => void;
}

/** The module's description, its activities, and what follows them. */
export function ModuleInfoTabView({
  list,
  rowRef,
  rowToShow,
  stopAnimation,
  onAutoStart,
  ...certificate
}: Props) {
  const { moduleData, activityCollection, currentActivityIndex = -1 } = list;
  const { module } = texts();
  const nextIndex = nextActivityIndex(list);
  const { hasSurvey, hasCertificate } = endRowsOf(list);
  const canAutoStart = AppConfig.getOnlineStatus() && ApplicationConfiguration.enableAutoStartActivity;

  function onPressActivityItem(activity: Activity, index: number) {
    if (currentActivityIndex > -1) return;
    const message = refusalOf(activity, list.canLearnerAccessActivity(index));
    if (message) AppAlert.show({ message });
    else list.onActivitySelected(index);
  }

  function renderActivityItem(activity: Activity, index: number) {
    const isUnlocked = list.canLearnerAccessActivity(index);
    return (
      <View
        key={`${index}-${activity.activityId}`}
        ref={index === rowToShow ? rowRef : null}
        collapsable={false}
      >
        <ActivityRowItem
          activity={activity}
          isCompleted={list.onCheckActivityCompletion(index)}
          isInProgress={list.onCheckActivityProgress(index)}
          isNext={index === nextIndex}
          isActiveActivity={index === currentActivityIndex}
          canLearnerAccessActivity={isUnlocked}
          isActivityAvailableOffline={Activity.canMakeActivityOffline(activity.activityType)}
          swiperViewIndex={list.swiperViewIndex}
          canTriggerLoadAnimation={canAutoStart && isUnlocked && index === list.activityIndexToTrigger}
          stopAnimation={stopAnimation}
          onAnimationComplete={onAutoStart}
          onPress={() => onPressActivityItem(activity, index)}
        />
      </View>
    );
  }

  return (
    <View style={styles.tab}>
      {moduleData.description ? (
        <View style={styles.description}>
          <ReadMoreHtmlView
            numberOfLines={2}
            viewMoreTitle={moduleData.name}
            isHtml={AppConfig.isRichText(moduleData.description)}
          >
            {moduleData.description}
          </ReadMoreHtmlView>
        </View>
      ) : null}
      {activityCollection.map(renderActivityItem)}
      {activityCollection.length === 0 && (
        <AppText style={styles.empty}>{module.emptyView.noActivitiesAvailable}</AppText>
      )}
      {(hasSurvey || hasCertificate) && (
        <View
          ref={rowToShow === activityCollection.length ? rowRef : null}
          collapsable={false}
          style={styles.end}
        >
          {hasSurvey && (
            <ModuleEndRow
              glyph={AppImages.survey}
              text={module.postModuleSurveyAvailableText}
              onPress={list.onClickSurvey}
            />
          )}
          {hasCertificate && (
            <ModuleEndRow
              glyph={AppImages.certificate}
              text={module.certificateAvailableText}
              isBusy={certificate.isFetchingCertificate}
              onPress={certificate.onPressCertificate}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  tab: { gap: 10, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 24 },
  description: { marginBottom: 4 },
  empty: { paddingVertical: 32, textAlign: 'center' },
  end: { gap: 10, marginTop: 4 },
});
