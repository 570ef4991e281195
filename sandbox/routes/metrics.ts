/*
 * Serves people's scores and KPI figures to themselves, their managers and their peers, and
 * records when a coaching answers a score. Routes about one person pass through requireColleague,
 * which decides whom the caller may ask about. Routes that list people go through byNeed, directly
 * or by way of followedPeople, which pairs every person with the newest report and sorts by
 * urgency. Filters come next and paging last, so that totals cover more than the page. The last
 * route changes the records by adding to metricActions.
 */
import type { Context } from 'hono';

import { choiceOf, fieldValuesOf } from '../records/fieldValues';
import { kpis } from '../records/kpis';
import type { Records } from '../records/makeRecords';
import { peopleUnder } from '../records/managerTypes';
import { latestKpiOf, latestReportOf, reportsOf, TARGET_SCORE, type KpiReport } from '../records/performance';
import type { User } from '../records/users';
import { learningOf } from '../reports/learningOf';
import { figuresOf } from '../reports/figures';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, FLAG, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { pageOf } from '../server/paging';
import { membersOf, parsed } from '../server/parsed';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';
import { askedPeople, ReporteeTypes } from './reports/askedPeople';

/** What the metrics service has counted about people, and whether somebody has acted on it. */
export const metrics = routeGroup();

const METRICS = '/svc/metrics';
/**
 * Matches every text, so a parameter checked with it may have any content.
 */
const ANY = /^/;
/**
 * A bound is either the word null or a number without a sign: "2.5" passes, while "-1" and "3." do
 * not.
 */
const BOUND = /^(null|\d+(\.\d+)?)$/;
const PAGE = { takeCount: WHOLE, skipCount: WHOLE };

/** Those who do the same job. */
const peersOf = ({ users }: Records, { userId, roleName }: User) =>
  users.filter((each) => each.roleName === roleName && each.userId !== userId);

/** Somebody's own figures, or those of a reportee or a peer. */
export function requireColleague(c: Context<SandboxEnv>, id: unknown) {
  const { records, user } = c.var;
  // The caller comes first, so asking about oneself works without a manager or a team. An id that
  // doesn't exist gets the same 403 as a person out of reach.
  const people = [user, ...peopleUnder(records, user.userId, -1, true), ...peersOf(records, user)];
  return (
    people.find(({ userId }) => userId === Number(id)) ?? refuse(403, 'You can’t ask about this person.')
  );
}

/**
 * metricValues is taken out here so that it stays out of the answer. The rest of the report is
 * spread last and would win over a person's field of the same name.
 */
const summaryItem = (
  { userId, firstName, lastName, managerId = 0 }: User,
  { metricValues, ...report }: KpiReport,
) => ({ userId, firstName, lastName, managerId, ...report });

/** Counted in weeks. With a user: that user's totals, newest first. Without: everyone's under the manager. */
metrics.get(`${METRICS}/api/metrics/getMetricsSummary`, (c) => {
  const { records } = c.var;
  const query = checkedQuery(c, { managerId: WHOLE, managerTypeId: WHOLE, userId: WHOLE, ...PAGE });
  // The page is cut before reports without a score are dropped, so it can come out short: with a
  // takeCount of 4 and one null score, three items remain. Filtering first would shift the weeks
  // that skipCount counts.
  const itemsOf = (user: User) =>
    pageOf(reportsOf(records, user.userId), { limit: query.takeCount, offset: query.skipCount })
      .filter(({ metricScore }) => metricScore !== null)
      .map((report) => summaryItem(user, report));

  // A userId of 0 stands for no user. In that case the paging applies to each person's reports,
  // not to the list as a whole.
  if (!Number(query.userId)) {
    const people = askedPeople(c, { ...query, reporteeType: ReporteeTypes.EVERYONE });
    return c.json({ summaryItems: people.flatMap(itemsOf) });
  }
  const user = requireColleague(c, query.userId);
  // The score and date come from the newest report whatever page is asked for, and both are null
  // when there is no report.
  const { metricScore = null, metricDate = null } = latestReportOf(records, user.userId) ?? {};
  const summaryItems = itemsOf({ ...user, managerId: 0 });
  return c.json({ userId: user.userId, metricScore, metricDate, summaryItems });
});

metrics.get(`${METRICS}/api/metrics/getMetricValuesForUser`, (c) => {
  const { userId, takeCount, skipCount } = checkedQuery(c, { userId: WHOLE, ...PAGE });
  // Unlike the summary, this keeps the weeks that have no score.
  const reports = reportsOf(c.var.records, requireColleague(c, userId).userId);
  const asked = pageOf(reports, { limit: takeCount, offset: skipCount });
  return c.json({ metricValues: asked.flatMap(({ metricValues }) => metricValues) });
});

metrics.get(`${METRICS}/v1/api/kpi-scores/users/:userId{[0-9]+}`, (c) => {
  const { userId } = requireColleague(c, c.req.param('userId'));
  const kpi = latestKpiOf(c.var.records, userId);
  if (!kpi) return c.body(null, 204);
  // A KPI scored in words gets a target id, and one scored in numbers gets an empty list.
  return c.json({
    userId,
    metricName: kpi.metricName,
    metricDate: kpi.metricDate,
    kpiScore: kpi.score,
    conditionMetaData: { metricOptionTargetId: typeof kpi.score === 'string' ? [3] : [] },
  });
});

/** Those whom a manager sees in the lists, whoever needs help first. */
function followedPeople(c: Context<SandboxEnv>, managerTypeId: string, fetchPeers: string) {
  const { records, user } = c.var;
  // The set keeps somebody who is both a reportee and a peer from being listed twice. It compares
  // objects, not ids, so both sources must hand out the same user objects.
  const people = new Set(peopleUnder(records, user.userId, Number(managerTypeId)));
  if (fetchPeers === 'true') for (const peer of peersOf(records, user)) people.add(peer);
  return byNeed(records, [...people]);
}

function byNeed(records: Records, people: User[]) {
  // Lower ranks come first. A score of 2 ranks 2, the same score with an action taken ranks 12,
  // and a person without a report ranks 100. A report without a score counts as 0 and so leads the
  // list. The groups stay apart as long as scores remain below 10.
  const rankOf = ({ report }: { report?: KpiReport }) =>
    report ? (report.metricScore ?? 0) + (report.isActionTaken ? 10 : 0) : 100;
  return people
    .map((user) => ({ user, report: latestReportOf(records, user.userId) }))
    .sort((a, b) => rankOf(a) - rankOf(b));
}

type Followed = ReturnType<typeof followedPeople>[number];

/**
 * A score equal to the target needs no coaching, nor does a person without a report. A report
 * whose score is null counts as 0.
 */
const needsCoaching = ({ report }: Followed) =>
  !!report && (report.metricScore ?? 0) < TARGET_SCORE && !report.isActionTaken;

metrics.get(`${METRICS}/api/metrics/GetMetricsSummaryCountForUser`, (c) => {
  const { managerTypeId, fetchPeerMetrics } = checkedQuery(c, {
    managerTypeId: WHOLE,
    fetchPeerMetrics: FLAG,
  });
  return c.json(followedPeople(c, managerTypeId, fetchPeerMetrics).filter(({ report }) => report).length);
});

/** Each field's wanted choices, as "1, 2". */
function fieldFilters(text: string | undefined) {
  // A missing parameter means no filter, but an empty list is refused. The separator must be a
  // comma and one space: "1, 2" becomes [1, 2], while "1,2" gets a 400.
  if (text === undefined) return [];
  const filters = parsed(text);
  if (!is.list(filters) || !filters.length) return refuse(400, 'udfValues must be a list, or missing.');
  return filters
    .map(membersOf)
    .map(({ fieldId, fieldValue }) =>
      is.whole(fieldId) && /^\d+(, \d+)*$/.test(String(fieldValue))
        ? { fieldId, choices: String(fieldValue).split(', ').map(Number) }
        : refuse(400, 'A field’s choices are sent as "1, 2".'),
    );
}

metrics.get(`${METRICS}/api/metrics/GetMetricsSummaryForUser`, (c) => {
  const { records } = c.var;
  const query = checkedQuery(c, {
    ...PAGE,
    managerTypeId: WHOLE,
    searchText: ANY,
    fetchPeerMetrics: FLAG,
    minMetrix: BOUND,
    maxMetrix: BOUND,
    fetchUdfFilterValues: FLAG,
    fetchPriorityCoaching: FLAG,
  });
  const filters = fieldFilters(c.req.query('udfValues'));
  const people = followedPeople(c, query.managerTypeId, query.fetchPeerMetrics);
  // With both bounds null everybody passes, even without a score. As soon as one bound is given,
  // people without a score drop out. A minimum of null with a maximum of 3 lets through scores up
  // to 3.
  const isInRange = ({ report }: Followed) =>
    (query.minMetrix === 'null' && query.maxMetrix === 'null') ||
    (!!report?.metricScore &&
      report.metricScore >= Number(query.minMetrix === 'null' ? 0 : query.minMetrix) &&
      report.metricScore <= Number(query.maxMetrix === 'null' ? Infinity : query.maxMetrix));
  // A person must match every filtered field, but any one of that field's choices will do. The
  // search looks at first and last name joined by a space, so "a r" finds Asha Rao.
  const found = people.filter(
    (each) =>
      `${each.user.firstName} ${each.user.lastName}`.toLowerCase().includes(query.searchText.toLowerCase()) &&
      isInRange(each) &&
      (query.fetchPriorityCoaching === 'false' || needsCoaching(each)) &&
      filters.every(({ fieldId, choices }) => choices.includes(choiceOf(each.user, fieldId))),
  );
  const page = pageOf(found, { limit: query.takeCount, offset: query.skipCount });
  // summaryItems and userDefinedFieldValues run in parallel and must both come from page. The
  // count is taken before paging. The choices on offer come from people, not from found, so they
  // don't shrink as filters are applied. They are sorted as numbers because the default sort would
  // put 10 before 2.
  return c.json({
    summaryItems: page.map(({ user: { userId, firstName, lastName, managerId }, report }) => ({
      userId,
      firstName,
      lastName,
      managerId,
      metricScore: report?.metricScore ?? null,
      metricDate: report?.metricDate ?? null,
      isActionTaken: !!report?.isActionTaken,
      isCoachingAccepted: !!report?.isCoachingAccepted,
    })),
    userDefinedFieldValues: page.map(({ user }) => fieldValuesOf(records, user)),
    count: found.length,
    ...(query.fetchUdfFilterValues === 'true' && {
      userDefinedFieldAllowedValues: records.userDefinedFields.map(({ fieldId }) => ({
        field_Id: fieldId,
        filteredValues: [...new Set(people.map(({ user }) => choiceOf(user, fieldId)))].sort((a, b) => a - b),
      })),
    }),
  });
});

/** The second version's people: each with the newest figure of one KPI, and when that calls for a coaching. */
metrics.get(`${METRICS}/v1/api/userReportee`, (c) => {
  const { records, user } = c.var;
  const query = checkedQuery(c, {
    userId: WHOLE,
    managerTypeId: WHOLE,
    fetchKpiValue: FLAG,
    fetchPeerMetrics: FLAG,
    fetchPeersOnly: FLAG,
    ...PAGE,
  });
  if (Number(query.userId) !== user.userId) refuse(403, 'You can only ask about your own people.');
  const isOfPeers = query.fetchPeersOnly === 'true';
  // The peers have their own branch, so followedPeople is told not to mix them in with the
  // reportees.
  const people = isOfPeers
    ? byNeed(records, peersOf(records, user))
    : followedPeople(c, query.managerTypeId, 'false');
  // Peers' KPI figures need both flags, while for reportees fetchKpiValue is enough.
  const showsKpi = query.fetchKpiValue === 'true' && (!isOfPeers || query.fetchPeerMetrics === 'true');
  const page = pageOf(people, { limit: query.takeCount, offset: query.skipCount });
  // Learning is worked out for the page alone, and its results are matched to people by index
  // below, so the order must stay the same.
  const learning = learningOf(
    records,
    page.map((each) => each.user),
  );
  return c.json({
    totalCount: people.length,
    items: page.map(({ user: each, report }, index) => {
      const { skillCount, moduleCount, completionCount } = figuresOf(learning[index]!.learning);
      return {
        userId: each.userId,
        userName: each.userName,
        firstName: each.firstName,
        lastName: each.lastName,
        userFullName: `${each.firstName} ${each.lastName}`,
        profilePic: each.userImage || null,
        skillCount,
        moduleCount,
        completionCount,
        ...kpiFieldsOf(showsKpi ? latestKpiOf(records, each.userId) : undefined),
        isActionTaken: !!report?.isActionTaken,
        isCoachingAccepted: !!report?.isCoachingAccepted,
      };
    }),
  });
});

/** Whoever has no figure yet has no condition either. */
function kpiFieldsOf(kpi: ReturnType<typeof latestKpiOf>) {
  // A score in words fills the qualitative pair and leaves the numeric pair null, and a number
  // does the reverse: 62 gives a kpiScore of 62 and a kpiQualitativeScore of null.
  // conditionMetaData is JSON text inside the JSON answer, so its reader has to parse it
  // separately.
  const isQualitative = typeof kpi?.score === 'string';
  return {
    kpiMetricName: kpi?.metricName ?? null,
    kpiScore: isQualitative ? null : (kpi?.score ?? null),
    kpiTarget: isQualitative ? null : (kpi?.target ?? null),
    kpiQualitativeScore: isQualitative ? kpi.score : null,
    kpiQualitativeTarget: isQualitative ? kpi.target : null,
    conditionalCoachingEnabled: !!kpi,
    conditionMetaData: kpi
      ? JSON.stringify({
          canShowCoachingOnlyWhenTargetNotSatisfied: true,
          ...(isQualitative
            ? { coachingCondition: 'NOT_EQUAL_TO' }
            : { coachingCondition: 'LESS_THAN', percentage: 75 }),
        })
      : null,
  };
}

/** The modules that help with one or more KPIs. */
metrics.get(`${METRICS}/v1/api/metrics-cohort-mappings/coachingsets/modules`, (c) => {
  checkedQuery(c, { mappingId: WHOLE, metricId: WHOLE, coachingSetId: /^1$/ });
  // metricId may be repeated in the query, and queries() returns every occurrence.
  const ids = c.req.queries('metricId')!.map(Number);
  const asked = Object.values(kpis).filter(({ metricId }) => ids.includes(metricId));
  // Fewer matches than ids means that one is unknown, which fails the whole request. The
  // comparison expects each id to be sent once.
  if (asked.length < ids.length) refuse(404, 'No such metric.');
  return c.json([...new Set(asked.flatMap(({ coachingSet }) => coachingSet))]);
});

for (const path of ['api/metrics/updateMetricAction', 'v1/api/metrics-cohort-mappings/updateMetricAction'])
  metrics.post(`${METRICS}/${path}`, async (c) => {
    const { records, user } = c.var;
    const { userId, actionRecordId, metricId, metricTimeStampId } = await checkedBody(c, {
      userId: is.whole,
      isActionTaken: is.exactly(true),
      actionType: is.exactly(1),
      actionRecordId: is.whole,
      metricId: is.optional(is.list),
      metricTimeStampId: is.optional(is.whole),
    });
    const coaching = records.coachings.find(({ coachingId }) => coachingId === actionRecordId);
    // A coaching that doesn't exist, one for another person and one by another coach all end in
    // the same 404.
    if (coaching?.coacheeUserId !== userId || coaching.coachUserId !== user.userId)
      refuse(404, 'You have given this person no such coaching.');
    if (!metricId && !metricTimeStampId) refuse(400, 'The metric is missing.');
    // A score's id is the person's id followed by two digits: 100107 divided by 100 and rounded
    // down gives 1001.
    if (metricTimeStampId && Math.floor(metricTimeStampId / 100) !== userId)
      refuse(409, 'This score is somebody else’s.');
    records.metricActions.push({ userId, actionRecordId });
    return c.text('The action has been saved.');
  });
