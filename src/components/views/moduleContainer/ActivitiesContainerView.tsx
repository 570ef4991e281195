import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppView, AppViewTypes } from '@/components/motion/AppView';
import { OrientationHelper } from '@/components/screen/OrientationHelper';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { HeaderBackButton } from '@/navigation/headers/HeaderButton';
import { ScreenHeader } from '@/navigation/ScreenHeader';
import type { ScreenProps } from '@/navigation/slots';
import { useBack } from '@/platform/back/useBack';

import { ModuleCompletionPointsView } from './completion/ModuleCompletionPointsView';
import type { ActivityListHandle } from './panes/ActivityListProps';
import { ActivityListView } from './panes/ActivityListView';
import { ModuleLaunchView } from './panes/ModuleLaunchView';
import { useVisit } from './useVisit';
import { exitModule } from './visit/leaving';
import { onVersionSelect } from './visit/loading';
import { openCertificateView, openSurveyView } from './visit/moduleEnd';
import { canShowCertificate, canShowSurveyPopup } from './visit/moduleEndRules';
import { onActivitySelectedFromList } from './visit/opening';
import { versionsAt } from './visit/progressMarks';
import { onLaunchModule } from './visit/showModule';
import { swiperView } from './visit/Visit';

/** The screen in which a learner follows one module. What happens in it is decided in `visit/`. */
export function ActivitiesContainerView(screen: ScreenProps<'ActivitiesView'>) {
  const list = useRef<ActivityListHandle>(null);
  const completion = useRef<ModalHandle>(null);
  const visit = useVisit(screen, (moduleId) => list.current?.handleCertificate({ moduleId }));
  const { state } = visit;
  const { moduleData: module, isCompletionDue } = state;
  const isFocused = useIsFocused();
  const exit = () => exitModule(visit);

  useSecureWindow(RouteNames.ACTIVITIES_VIEW);
  // Under another screen the stack's own step back serves, and the visit hears of it when it is in front again.
  useBack(() => {
    exit();
    return true;
  }, isFocused);
  useEffect(() => {
    if (isFocused) OrientationHelper.lockToOrientation(OrientationHelper.OrientationStates.PORTRAIT);
  }, [isFocused]);
  useEffect(() => {
    if (!isCompletionDue || !isFocused) return;
    completion.current?.open();
    visit.update({ isCompletionDue: false });
  }, [isCompletionDue, isFocused, visit]);

  if (!module) return <Loading onBack={exit} />;
  const isSurveyDue = canShowSurveyPopup(module, state.isSurveyOrCertificateCompletedLocally);
  const isCertificateDue = canShowCertificate(module, state.isSurveyOrCertificateCompletedLocally);

  return (
    <AppView animate type={AppViewTypes.STACK_SCREEN} testID="module-container">
      {state.swiperViewIndex === swiperView.MODULELAUNCHVIEW ? (
        <ModuleLaunchView moduleData={module} onLaunch={() => onLaunchModule(visit)} onBackPress={exit} />
      ) : (
        <ActivityListView
          ref={list}
          navigation={screen.navigation}
          moduleData={module}
          activityCollection={module.activities}
          moduleImageUrl={state.moduleImageUrl}
          uniqueLanguageForActivities={module.getUniqueLanguageForActivities()}
          isHostedModule={state.request.isHostedModule}
          fromOfflineModule={visit.params.selectedModule.fromOffline}
          swiperViewIndex={state.swiperViewIndex}
          currentActivityIndex={state.currentActivityIndex}
          activityIndexToTrigger={state.activityIndexToTrigger}
          canShowSurveyPopup={isSurveyDue}
          canShowCertificate={isCertificateDue}
          moduleCompletionModalRef={completion}
          canLearnerAccessActivity={(index) => module.canLearnerAccessActivity(index)}
          onCheckActivityCompletion={(index) => versionsAt(module, index).some((each) => each.isCompleted)}
          onCheckActivityProgress={(index) => versionsAt(module, index).some((each) => each.isInProgress)}
          onActivitySelected={(index) => onActivitySelectedFromList(visit, index)}
          onAnimationComplete={() => onActivitySelectedFromList(visit, state.activityIndexToTrigger)}
          onBackPress={exit}
          onClickSurvey={() => openSurveyView(visit)}
          onVersionSelect={(moduleId) => onVersionSelect(visit, moduleId)}
        />
      )}
      <ModuleCompletionPointsView
        ref={completion}
        moduleData={module}
        moduleCompletionPoints={module.moduleCompletionPoints}
        canShowSurveyTrigger={isSurveyDue}
        canShowCertificateTrigger={isCertificateDue}
        onOpenSurvey={() => openSurveyView(visit)}
        onOpenCertificate={() => openCertificateView(visit)}
      />
    </AppView>
  );
}

/** With a way back: the route has neither header nor swipe, and an answer may take a minute. */
function Loading({ onBack }: { onBack: () => void }) {
  return (
    <View style={CommonStyles.flex}>
      <ScreenHeader tone="light" start={<HeaderBackButton onPress={onBack} />} />
      <AppLoader text={texts().module.fetchingView.activitiesLoadingText} />
    </View>
  );
}
