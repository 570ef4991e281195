import { FailedView } from '@/components/lists/FailedView';
import { useFetch } from '@/components/lists/useFetch';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { useOnce } from '@/core/base/useOnce';
import { goBack } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { RouteNames } from '@/core/tables/routeNames';
import { BarePage } from '@/navigation/BarePage';
import type { ScreenProps } from '@/navigation/slots';
import { useOnReturn } from '@/navigation/useOnReturn';

import { MySkillPage } from './MySkillPage';
import { fetchSkillDetails, fetchSkillMetrics } from './skillPageService';

/** One skill, of those that the learner has or considers. */
export function MySkillsDetailView({ navigation, route }: ScreenProps<'MySkillsDetailView'>) {
  useSecureWindow(RouteNames.SKILL_SCREEN_VIEW);
  const { skillId } = route.params;
  const { data: details, failure, reload } = useFetch((signal) => fetchSkillDetails(skillId, signal));
  const metrics = useFetch((signal) => fetchSkillMetrics(skillId, signal));
  // The page shows without figures where they can't be had, and stays while they are asked for again.
  const hasTriedMetrics = useOnce(!!metrics.data || !!metrics.failure);
  useOnReturn(metrics.renew);
  // Who takes a first module on the Explore tab finds it under My Learning, which these figures bring up.
  useBusEvent('moduleEnrolled', metrics.renew);

  const back = () => goBack(navigation);
  if (details && hasTriedMetrics)
    return (
      <MySkillPage
        details={details}
        metricsData={metrics.data}
        navigation={navigation}
        params={route.params}
        onBack={back}
      />
    );
  return (
    <BarePage onBack={back}>
      {failure ? (
        <FailedView failure={failure} onRetry={reload} />
      ) : (
        <WidgetPlaceholder widgetKey={DashboardWidgetKeys.TODO} horizontal={false} numberOfItems={6} />
      )}
    </BarePage>
  );
}
