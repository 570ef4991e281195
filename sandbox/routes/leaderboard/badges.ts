/*
 * Tells learners how far they are towards each badge in a fixed list. Progress is not stored: each
 * request counts the learner's own leaderboard events anew.
 */
import type { PointRule } from '../../leaderboard/pointRules';
import { allEvents } from '../../leaderboard/standings';
import { requireSelf } from '../../server/ownData';
import { routeGroup } from '../../server/routeGroup';

export const badges = routeGroup();

/**
 * event is compared with the eventIdentifier of the events, so it must be spelled exactly like the
 * point rule.
 */
const BADGES: { name: string; description: string; event: PointRule; goal: number }[] = [
  { name: 'Quiz Fox', description: 'Pass five quizzes', event: 'onQuizActivityPassCompleted', goal: 5 },
  {
    name: 'Early Bird',
    description: 'Finish three courses before they are due',
    event: 'onearlySelfPacedModuleCompletion',
    goal: 3,
  },
  { name: 'Bookworm', description: 'Read twenty documents', event: 'onDocumentActivityCompleted', goal: 20 },
  { name: 'Good Listener', description: 'Attend three live classes', event: 'onAttendLiveClass', goal: 3 },
];

badges.get('/svc/contest/learner/:userId{[0-9]+}/badges', (c) => {
  requireSelf(c, c.req.param('userId'));
  // Counts stop at the goal: seven passed quizzes show as 5 of 5.
  const own = allEvents(c.var.records).filter(({ userId }) => userId === c.var.user.userId);
  return c.json(
    BADGES.map(({ event, goal, ...badge }) => ({
      ...badge,
      goal,
      count: Math.min(goal, own.filter(({ eventIdentifier }) => eventIdentifier === event).length),
    })),
  );
});
