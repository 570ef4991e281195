import { pageContext } from '@/components/webpage/pageContext';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { JsonObject } from '@/core/base/json';
import type { Sent } from '@/models/module/ModuleJson';
import { defaultKPIManagerTypeId } from '@/models/people/KpiMetricsService';

interface ReportPageParams {
  /** The type of the answer that the page waits for. */
  postMessageType?: string;
  /** The manager's whole tree, or the calendar of one person. */
  pageToLoad?: 'coaching_tree' | 'home_coaching';
  /** Whose calendar it is. */
  reportee?: Sent<{ userId: number; userName: string; firstName: string; lastName: string }>;
  managerTypeId?: number;
  /** Laid over the two settings that every page gets. */
  reportConfiguration?: JsonObject;
  kpiConfiguration?: JsonObject;
  canCoachPeople?: boolean;
  /** The header's back button is the page's own. */
  isFromReporteeTree?: boolean;
  /** Told when the page closes itself or fails to load. */
  onCloseFunction?: () => void;
  /** Given by every opener and heard by nobody: the screen goes back by itself. */
  onClose?: () => void;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    MyRrporteeWebView: ReportPageParams | undefined;
  }
}

/** Who is signed in, where the services are and what is switched on: built anew whenever the page asks. */
export function reportContext(params: ReportPageParams) {
  const {
    pageToLoad,
    reportee = {},
    managerTypeId = defaultKPIManagerTypeId,
    canCoachPeople = true,
  } = params;
  const { accessToken, languageKey, terminologyInfoString, brevantaAPIUrl, user, dbPointer } = pageContext();
  const { userId, userName, firstName, lastName } = pageToLoad === 'home_coaching' ? reportee : user;
  const { SKILL_LEARNING, METRICS, COACHING } = AppConfig.MicroServiceTypes;

  return {
    type: params.postMessageType,
    msg: {
      accessToken,
      languageKey,
      pageToLoad,
      terminologyInfoString,
      reportConfiguration: {
        canShowCoachingOnlyWhenKpiExists: ApplicationConfiguration.canShowCoachingOnlyWhenKpiExists,
        coachPeople: canCoachPeople,
        ...params.reportConfiguration,
      },
      kpiConfiguration: { ...params.kpiConfiguration },
      brevantaAPIUrl,
      skillLearningServiceAPIUrl: SKILL_LEARNING,
      metricsMicroServiceAPIUrl: METRICS,
      coachingMicroServiceAPIUrl: COACHING,
      peerCoachingEnabled: ApplicationConfiguration.peerCoachingEnabled,
      canShowCoachingModule: ApplicationConfiguration.canShowCoachingModule,
      skillBasedAssessmentsEnabled: ApplicationConfiguration.isSkillBasedAssessmentsEnabled,
      canShowMetrics: ApplicationConfiguration.canShowMetrics,
      // The user's own db pointer, also beside a reportee: `pageContext` names the edition's in its `user`.
      user: { userId, dbPointer, userName, firstName, lastName },
      managerTypeId,
    },
  };
}
