import { PostStatus } from '../../buzz/BuzzPost';
import { rankOf } from '../../leaderboard/standings';
import { elsewhere } from '../../records/addresses';
import { moduleFigures, roleScoreOf, skillScoresOf } from '../../records/learnerFigures';
import { skillAnswers } from '../../records/learnerSkills';
import type { Records } from '../../records/makeRecords';
import { teamsOf } from '../../records/teams';
import { userCertificatesOf } from '../../records/userCertificates';
import type { User } from '../../records/users';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { requireNamedSelf, requireSelf } from '../../server/ownData';
import { routeGroup } from '../../server/routeGroup';

export const learningProgress = routeGroup();

const figures: Record<string, (records: Records, user: User) => number | object> = {
  getCertificatesEarnedCountForLearner: (records, user) => userCertificatesOf(records, user).length,
  getUserRankForLearner: rankOf,
  getTeamCountForLearner: (records, user) => teamsOf(records, user).length,
  getBuzzPostCountForLearner: ({ buzzPosts }, user) =>
    buzzPosts.filter(({ userId, status }) => userId === user.userId && status === PostStatus.PUBLISHED)
      .length,
  getModuleAnalyticsCountForLearner: moduleFigures,
  getSkillAnalyticsCountForLearner: (records, user) => ({
    enrolledSkillsCount: skillAnswers(records, user).length,
  }),
};

for (const [name, figure] of Object.entries(figures))
  learningProgress.get(`/svc/analytics-dot-net-5/api/analytics/${name}`, (c) =>
    c.json(figure(c.var.records, c.var.user)),
  );

learningProgress.get('/svc/skill-learning/api/roleScores', (c) =>
  c.json({ roleScore: roleScoreOf(c.var.records, c.var.user) }),
);

learningProgress.get('/svc/skill-scores/api/SkillScoreService', (c) => {
  requireNamedSelf(c, 'dbpointer');
  return c.json(skillScoresOf(c.var.records, c.var.user));
});

const hasScorecard = ({ scorecards }: Records, user: User, type: number) =>
  scorecards.some(({ userId, scorecardType }) => userId === user.userId && scorecardType === type);

learningProgress.get('/svc/functions/api/GetBenchScorecardAvailability', (c) => {
  requireSelf(c, checkedQuery(c, { userId: WHOLE }).userId);
  const has = (type: number) => hasScorecard(c.var.records, c.var.user, type);
  return c.json({
    scorecardType1Available: has(1),
    scorecardType2Available: has(2),
    scorecardType3Available: has(3),
  });
});

learningProgress.get('/svc/functions/api/GetBenchScorecardPdf', (c) => {
  const { records, user } = c.var;
  const { userId, scorecardType } = checkedQuery(c, { userId: WHOLE, scorecardType: /^[123]$/ });
  requireSelf(c, userId);
  if (!hasScorecard(records, user, Number(scorecardType))) refuse(404, 'You have no such scorecard.');
  return c.json(elsewhere(`Scorecard ${scorecardType} of ${user.firstName} ${user.lastName}`));
});
