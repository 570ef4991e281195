import type { ReporteeItem } from '@/models/people/coachingRecords';
import type { CoachingHistoryItem } from '@/models/people/getCoachingHistory';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    /** Without a reportee, the signed-in user's own. */
    CoachingHistoryView: { reporteeItem?: ReporteeItem; isUserView?: boolean } | undefined;
    CoachingHistoryDetailedView: { coachingData: CoachingHistoryItem };
  }
}
