/*
 * Answers questions about single learners: how active they are, when they signed in, who takes a
 * module and what one person has learned. The reports on a manager's people get them from
 * askedPeople, which also decides whether the user may ask. The views of one person go through
 * learnerAskedFor instead. Lists are filtered and put in order before pageOf cuts out the page, so
 * offsets count what is left after filtering.
 */
import type { Context } from 'hono';

import { allEvents } from '../../leaderboard/standings';
import { journeysWith } from '../../reports/followersOf';
import { passesOf, percent, resultText, scoreOf, sum } from '../../reports/figures';
import { learningOf } from '../../reports/learningOf';
import { signInsOf } from '../../reports/signIns';
import { learnersOf } from '../../records/learnersOf';
import type { User } from '../../records/users';
import { checkedQuery, FLAG, WHOLE } from '../../server/checkedQuery';
import { moduleOf } from '../../server/lookUps';
import { pageOf } from '../../server/paging';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { askedPeople, learnerAskedFor, MANAGER_TYPE, ReporteeTypes } from './askedPeople';

/** What the analytics service tells of single learners. */
export const learnerReports = routeGroup();

const ANALYTICS = '/svc/analytics/api/analytics';
/**
 * One fixed form, in UTC and with milliseconds. Times of this form sort as text in the order of
 * time, so the code compares them as strings without parsing.
 */
const TIME = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;
const ANY_TEXT = /^/;

const fullName = ({ firstName, lastName }: User) => `${firstName} ${lastName}`;
/**
 * Looks in first name, last name and user name joined by spaces, so words may run from one into
 * the next. Upper and lower case count the same, and an empty search finds everybody.
 */
const isNamed = (user: User, words: string) =>
  `${fullName(user)} ${user.userName}`.toLowerCase().includes(words.trim().toLowerCase());
const byName = (a: User, b: User) => fullName(a).localeCompare(fullName(b), 'en');

learnerReports.get(`${ANALYTICS}/getReporteesPartcipationDetails`, (c) => {
  const people = askedPeople(c, checkedQuery(c, { managerId: WHOLE, managerTypeId: MANAGER_TYPE }));
  const monthAgo = new Date(Date.now() - 30 * 24 * 60 * 60 * 1000).toISOString();
  // The first sign-in is taken as the latest, so signInsOf must give the newest first. Somebody
  // without sign-ins yields undefined and is counted below as having never logged in.
  const lastSignIns = people.map((user) => signInsOf(user)[0]?.at);
  const active = lastSignIns.filter((at) => at && at >= monthAgo).length;
  return c.json([
    {
      registeredUserCount: people.length,
      activeInLast30DaysUserCount: active,
      neverLoggedInUserCount: lastSignIns.filter((at) => !at).length,
      averageParticipationPercentage: percent(active, people.length),
    },
  ]);
});

/** The most recent sign-in first. Who hasn't been there in that time is listed, too. */
learnerReports.get(`${ANALYTICS}/getLoginAnalyticsByUser`, (c) => {
  const query = checkedQuery(c, {
    fetchCount: WHOLE,
    offset: WHOLE,
    orderBy: /^lastLoginTime$/,
    orderByType: /^desc$/,
    startTime: TIME,
    endTime: TIME,
    fetchTotalCount: FLAG,
    timeZoneOffsetInMins: /^-?\d+$/,
    searchText: ANY_TEXT,
    managerId: WHOLE,
    managerTypeId: MANAGER_TYPE,
  });
  // lastLoginTime looks at all sign-ins, the counts just at the time asked about. A person can
  // therefore have a last login along with zeros. Those without a login sort as an empty string
  // and so come last.
  const found = askedPeople(c, query)
    .filter((user) => isNamed(user, query.searchText))
    .map((user) => {
      // The start belongs to the time and the end doesn't, so a sign-in on the border of two
      // adjoining spans is counted once.
      const counted = signInsOf(user).filter(({ at }) => at >= query.startTime && at < query.endTime);
      return {
        userId: user.userId,
        userFullName: fullName(user),
        userName: user.userName,
        lastLoginTime: signInsOf(user)[0]?.at ?? null,
        appcount: counted.filter(({ isApp }) => isApp).length,
        webcount: counted.filter(({ isApp }) => !isApp).length,
        timeSpent: counted.reduce((total, { minutes }) => total + minutes, 0),
      };
    })
    .sort((a, b) => (b.lastLoginTime ?? '').localeCompare(a.lastLoginTime ?? ''));
  return c.json(pageOf(found, { offset: query.offset, limit: query.fetchCount }));
});

/** A module's learners: for a manager their own people with what they have achieved, else everybody's names. */
learnerReports.get(`${ANALYTICS}/getLearnerModuleAnalytics`, (c) =>
  c.req.query('managerId') === undefined ? learnerNames(c) : reporteesIn(c),
);

/**
 * Used when the query has no managerId. The names aren't limited to the asking user's people.
 */
function learnerNames(c: Context<SandboxEnv>) {
  const { moduleId, offset, fetchCount, fetchTotalCount } = checkedQuery(c, {
    offset: WHOLE,
    fetchCount: WHOLE,
    moduleId: WHOLE,
    fetchTotalCount: FLAG,
  });
  const learners = learnersOf(c.var.records, moduleOf(c, moduleId));
  // The total is of all learners, not of the page, and is repeated in each row. Unless it is asked
  // for, it is 0.
  const totalCount = fetchTotalCount === 'true' ? learners.length : 0;
  return c.json(
    pageOf(learners, { offset, limit: fetchCount }).map((learner) => ({ ...learner, totalCount })),
  );
}

/**
 * Used when the query has a managerId, with askedPeople limiting whose results are shown.
 */
function reporteesIn(c: Context<SandboxEnv>) {
  const query = checkedQuery(c, {
    offset: WHOLE,
    fetchCount: WHOLE,
    searchText: ANY_TEXT,
    fetchCompletionDetails: FLAG,
    fetchAssesmentDetail: FLAG,
    moduleId: WHOLE,
    fetchAssesmentResult: FLAG,
    managerId: WHOLE,
    managerTypeId: MANAGER_TYPE,
    fetchNestedReportees: FLAG,
    orderBy: /^userDisplayName$/,
  });
  // Query values are text. The module's own id is used because the filter below compares with ===.
  const { moduleId } = moduleOf(c, query.moduleId);
  const reporteeType = query.fetchNestedReportees === 'true' ? ReporteeTypes.EVERYONE : ReporteeTypes.DIRECT;
  // Sorted before the learning is fetched; the rows below are made in the order that learningOf
  // returns.
  const people = askedPeople(c, { ...query, reporteeType })
    .filter((user) => isNamed(user, query.searchText))
    .sort(byName);
  // People who don't take this module add no row, so a page is filled with learners of the module
  // alone.
  const found = learningOf(c.var.records, people).flatMap(({ user, learning }) =>
    learning
      .filter(({ module }) => module.moduleId === moduleId)
      .map(({ enrolledOn, completedOn, completionLevel, assessments }) => {
        // Without a result text, the three assessment members are left out altogether instead of
        // being sent as zeros.
        const assesmentResult = resultText(assessments);
        return {
          userDisplayName: fullName(user),
          userName: user.userName,
          publishedOn: enrolledOn,
          completedOn: completedOn ?? null,
          isComplete: !!completedOn,
          completionPercentage: completionLevel,
          ...(assesmentResult && {
            averageScore: scoreOf(assessments),
            passCount: passesOf(assessments),
            assesmentResult,
          }),
        };
      }),
  );
  return c.json(pageOf(found, { offset: query.offset, limit: query.fetchCount }));
}

/** Everything that one learner takes. The learner's own view has the points, too. */
for (const [name, hasPoints] of [
  ['getModuleAnalyticsForUser', false],
  ['getModuleAnalyticsForLearnerLanding', true],
] as const)
  learnerReports.get(`/api/analytics/${name}/:id{[0-9]+}`, (c) => {
    const { records } = c.var;
    // Both routes let users ask about themselves or anybody below them.
    const user = learnerAskedFor(c, c.req.param('id'));
    // The standings are read just for the route that shows points.
    const events = hasPoints ? allEvents(records).filter(({ userId }) => userId === user.userId) : [];
    // Events are matched by the module's name, not by its id, so modules of the same name would
    // share their points. A sum of 0 is sent as null by the `||` below.
    const pointsIn = (moduleName: string) =>
      sum(events.filter((event) => event.moduleName === moduleName).map(({ pointsEarned }) => pointsEarned));
    return c.json(
      learningOf(records, [user]).flatMap(({ learning }) =>
        learning.map(({ module, enrolledOn, completedOn, completionLevel, assessments }) => ({
          moduleId: module.moduleId,
          moduleType: module.moduleType,
          moduleName: module.name,
          skillName: module.skillName,
          journeyName: journeysWith(records, user, module.moduleId)[0]?.journeyName ?? '',
          moocCourseProviderName: module.moocCourseProviderName,
          enrolledOn,
          completedOn: completedOn ?? null,
          completionLevel,
          assessmentDetails: assessments.length ? assessments : null,
          ...(hasPoints && { leaderBoardPoint: pointsIn(module.name) || null }),
        })),
      ),
    );
  });
