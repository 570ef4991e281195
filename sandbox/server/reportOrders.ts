import { nextCoachingId, openCoaching, type Coaching } from '../records/coachings';
import { inDays } from '../records/dates';
import { kpis } from '../records/kpis';
import { peopleUnder } from '../records/managerTypes';
import { userNamed } from '../records/users';
import type { SandboxState } from './routeGroup';

const mapped = (moduleId: number, metricId: number | null = null) => ({ moduleId, skillId: null, metricId });

/** What waits for a coached learner, and for whoever approves. */
export function makeReportOrders(state: SandboxState) {
  const named = (userName: string) => userNamed(state.records.users, userName);

  /** Returns its id. */
  function coach(changes: Partial<Coaching> = {}, userName = 'asha') {
    const coachingId = nextCoachingId(state.records);
    state.records.coachings.unshift(openCoaching(coachingId, named(userName), changes));
    return coachingId;
  }

  return {
    coach,
    /** Two open ones: the newer leaves what has been learned, the other begins anew. */
    coachTwice(userName = 'asha') {
      coach(
        {
          coachingDate: inDays(-4),
          resetModuleProgress: true,
          coachingTextFeedback: 'Take the safety course once more from the start, then call me.',
          coachingStrength: 'You never skip the checklist.',
          coachingOpportunity: 'Explain each step to the customer while you work.',
          moduleMapping: [mapped(107, kpis.rating.metricId), mapped(134)],
        },
        userName,
      );
      coach(
        {
          attachments: [
            { coachingAttachmentId: 901, attachmentUrl: 'vs:vid-12' },
            { coachingAttachmentId: 902, attachmentUrl: 'vs:vid-16' },
          ],
          moduleMapping: [
            mapped(118),
            mapped(109, kpis.rating.metricId),
            mapped(101, kpis.firstFix.metricId),
          ],
        },
        userName,
      );
    },

    /** A manager's people ask for a module that needs approval; every sixth has been decided on. */
    askForApprovals(count = 23, managerName = 'mateo') {
      const { records } = state;
      const people = peopleUnder(records, named(managerName).userId, 1);
      people
        .filter(({ role }) => role === 'colleague')
        .slice(0, count)
        .forEach(({ userId }, index) =>
          records.approvalRequests.push({
            userId,
            moduleId: index % 2 ? 117 : 127,
            batchId: index % 2 ? 0 : 1271,
            requestedById: index % 5 ? userId : named(managerName).userId,
            requestedOn: inDays(-index),
            ...(index % 6 === 5 && { isApproved: index % 12 === 5 }),
          }),
        );
    },
  };
}
