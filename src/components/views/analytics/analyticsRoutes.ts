import type { PeopleReporteeType } from '@/models/people/PeopleAnalyticsApi';

/** Whose people a report is about. The server has several kinds of managers; -1 stands for none in particular. */
interface ManagerTypeParams {
  managerTypeId?: number;
}

interface ReportScopeParams extends ManagerTypeParams {
  reporteeType?: PeopleReporteeType;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ReporteeParticipationView: ManagerTypeParams | undefined;
    ReporteeAverageCompletionView: ReportScopeParams | undefined;
    ReporteeModuleLearnersView: (ReportScopeParams & { moduleId?: number }) | undefined;
    /** Without a user, the signed-in one. */
    ReporteeModuleDetailsView: (ManagerTypeParams & { userId?: number; reporteeName?: string }) | undefined;
    JourneyAnalyticsLearnerProgressView: { journeyId: number };
  }
}
