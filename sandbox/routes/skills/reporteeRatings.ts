/*
 * Lets a manager see and answer the assessment groups that learners' ratings in ratings.ts have
 * opened. Every route starts from groupsFor, so a manager reaches only groups that carry their own
 * id. A save merges the given levels into the group and may be repeated while the group is in
 * progress. The save that completes it also runs giveLevels, which copies the levels to the
 * learner's holds and ends their wait.
 */
import type { Context } from 'hono';

import { type AssessmentGroup, GroupStates } from '../../records/assessmentGroups';
import { skillNameOf } from '../../records/roleSkills';
import { AssessmentStates } from '../../records/skillAssessments';
import { isLevel } from '../../records/skills';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { ASSESSMENTS } from './ratings';

/** The levels that managers give to those who have asked them. */
export const reporteeRatings = routeGroup();

/**
 * Hands out the stored groups themselves, which the POST below relies on when it writes into one.
 */
const groupsFor = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.assessmentGroups.filter(({ managerId }) => managerId === user.userId);

/** Asked with HEAD. */
reporteeRatings.get(`${ASSESSMENTS}/reportees/pending`, (c) =>
  groupsFor(c).some(({ status }) => status !== GroupStates.COMPLETED)
    ? c.body(null, 204)
    : refuse(404, 'Nobody waits for your rating.'),
);

/**
 * A notification asks by group alone, and gets nothing once that is completed; the list asks page by page. The app
 * writes a value that it lacks as "null".
 */
reporteeRatings.get(`${ASSESSMENTS}/reportees`, (c) => {
  const requests = groupsFor(c).map((group) => requestOf(c, group));
  // The missing pageSize is what tells a notification's request from the list's.
  if (c.req.query('pageSize') === undefined) {
    const wanted = Number(checkedQuery(c, { skillAssessmentGroupIds: WHOLE }).skillAssessmentGroupIds);
    return c.json({
      items: requests.filter(
        ({ skillAssessmentGroupId, status }) =>
          skillAssessmentGroupId === wanted && status !== GroupStates.COMPLETED,
      ),
    });
  }

  // continuationToken may only be "null", so nothing beyond the first page can be asked for.
  const { pageSize, orderBy, orderByType } = checkedQuery(c, {
    pageSize: /^[1-9]\d*$/,
    orderBy: /^(requestedOn)?$/,
    orderByType: /^(asc|desc)$/,
    continuationToken: /^null$/,
    skillAssessmentGroupIds: /^null$/,
  });
  const wanted = (c.req.queries('assessmentStatus') ?? []).filter(Boolean);
  // This looks at the keys of GroupStates while the filter below compares stored values, so key
  // and value must be spelled alike.
  if (!wanted.length || !wanted.every((status) => status in GroupStates))
    refuse(400, 'assessmentStatus must name states.');
  const items = requests.filter(({ status }) => wanted.includes(status));
  // Sorting in place leaves the records alone, because filter has made a new array. The dates are
  // compared as text.
  if (orderBy) items.sort((a, b) => a.requestedOn.localeCompare(b.requestedOn));
  if (orderBy && orderByType === 'desc') items.reverse();
  return c.json({ items: items.slice(0, Number(pageSize)) });
});

function requestOf({ var: { records } }: Context<SandboxEnv>, group: AssessmentGroup) {
  const { skillAssessmentGroupId, userId, status, requestedOn } = group;
  // A group whose learner is no longer among the users is still listed, with a single space as the
  // name.
  const { firstName = '', lastName = '' } = records.users.find((user) => user.userId === userId) ?? {};
  return {
    id: `request-${skillAssessmentGroupId}`,
    skillAssessmentGroupId,
    reporteeDisplayName: `${firstName} ${lastName}`,
    status,
    requestedOn,
  };
}

const GROUP = `${ASSESSMENTS}/groups/:groupId/reportee-assessments`;

/**
 * Another manager's group and one that does not exist get the same 404.
 */
const groupOf = (c: Context<SandboxEnv>) =>
  groupsFor(c).find(
    ({ skillAssessmentGroupId }) => String(skillAssessmentGroupId) === c.req.param('groupId'),
  ) ?? refuse(404, 'Nobody has asked you for these ratings.');

reporteeRatings.get(GROUP, (c) =>
  c.json(
    groupOf(c).levels.map((level) => ({ ...level, skillName: skillNameOf(c.var.records, level.skillId) })),
  ),
);

/**
 * Checks only the levels. The two ids are settled in the POST, where each entry must match a level
 * of the group. The optional chaining lets a null entry fail the check instead of throwing.
 */
const isLevelList = (
  value: unknown,
): value is { skillId: number; assessmentId: number; competencyLevel: number }[] =>
  Array.isArray(value) &&
  value.length > 0 &&
  value.every((entry) => entry?.competencyLevel === 0 || isLevel(entry?.competencyLevel));

/** Changes only the levels that it names; 0 takes one back. Once completed, the learner has them. */
reporteeRatings.post(GROUP, async (c) => {
  const group = groupOf(c);
  const { status, assessmentResponsesToUpdate: given } = await checkedBody(c, {
    skillAssessmentGroupId: (value): value is number | string =>
      is.digits(value) && Number(value) === group.skillAssessmentGroupId,
    status: is.oneOf(GroupStates.IN_PROGRESS, GroupStates.COMPLETED),
    assessmentResponsesToUpdate: isLevelList,
  });
  if (group.status === GroupStates.COMPLETED) refuse(409, 'This assessment is completed.');

  // Builds new levels and leaves the group untouched until all checks have passed. The default
  // applies only to undefined, so a given 0 replaces a stored 3, while a skill that is not named
  // keeps its 3.
  const levels = group.levels.map((level) => {
    const { competencyLevel = level.competencyLevel } =
      given.find(
        ({ assessmentId, skillId }) => assessmentId === level.assessmentId && skillId === level.skillId,
      ) ?? {};
    return { ...level, competencyLevel };
  });
  if (
    !given.every((entry) =>
      levels.some(
        ({ assessmentId, skillId }) => assessmentId === entry.assessmentId && skillId === entry.skillId,
      ),
    )
  )
    refuse(400, 'These ratings belong to another request.');
  // Looks at the merged levels, so those saved earlier count: with 3 stored for one skill, sending
  // 4 for the other is enough to complete both.
  if (status === GroupStates.COMPLETED && levels.some(({ competencyLevel }) => !competencyLevel))
    refuse(400, 'A skill has no level yet.');

  Object.assign(group, { status, levels });
  if (status === GroupStates.COMPLETED) giveLevels(c, group);
  return c.body(null, 204);
});

function giveLevels({ var: { records } }: Context<SandboxEnv>, { userId, levels }: AssessmentGroup) {
  // A skill of the group may sit in either list, so both are searched. One that the learner no
  // longer holds is passed over.
  for (const hold of [...records.learnerSkills, ...records.heldRoleSkills]) {
    const given = hold.userId === userId && levels.find(({ skillId }) => skillId === hold.skillId);
    if (given)
      Object.assign(hold, { competencyLevel: given.competencyLevel, status: AssessmentStates.COMPLETED });
  }
}
