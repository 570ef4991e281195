/*
 * Lets a learner browse the catalogue, see which skills are assigned to a field value or a person,
 * take skills up and leave them. Taking up appends holds to records.learnerSkills. Leaving puts
 * new, filtered arrays in place of both that list and records.enrolments, so code must read these
 * lists from records each time and not hold on to an earlier array. Checks come before changes
 * throughout, which leaves the records untouched by a refused request.
 */
import { hasSkill, learnerModules } from '../../records/enrolments';
import { catalogueSkillAnswers, holds, isOwnChoice, Origins, SKILL_ROLE } from '../../records/learnerSkills';
import type { Records } from '../../records/makeRecords';
import { isLevel, skills } from '../../records/skills';
import type { User } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { WHOLE } from '../../server/checkedQuery';
import { jsonList, refuse } from '../../server/failures';
import { membersOf } from '../../server/parsed';
import { routeGroup } from '../../server/routeGroup';
import { requireColleague } from '../metrics';
import { heldSkill, skillOf, wantedSkills } from './heldSkill';

/** Finding skills, taking them up and leaving them. */
export const choosing = routeGroup();

choosing.get('/api/skill/getSkillExplorationDataForLearner/true', (c) => {
  const { records, user } = c.var;
  return c.json({
    skillsData: catalogueSkillAnswers(records, user),
    userDefinedFields: records.userDefinedFields,
  });
});

const assigned = ({ skillId }: { skillId: number }, competencyLevel: number, isMandatory = false) => ({
  skillId,
  competencyLevel,
  isMandatory,
});

/** By a list field and its item: the two employee bands. */
const assignments: Record<string, ReturnType<typeof assigned>[]> = {
  '7:12': [assigned(skills.safety, 2, true), assigned(skills.company, 1, true), assigned(skills.service, 2)],
  '7:13': [assigned(skills.company, 3, true), assigned(skills.leading, 2)],
};

choosing.get('/api/skill/getAllSkills', (c) =>
  c.json(c.var.records.skills.map(({ skillId, name, imageUrl }) => ({ skillId, name, imageUrl }))),
);

/** For the values that are sent. A coach sends none, and names the learner whose own values count. */
choosing.post('/api/skill/getSkillAssignmentsForUDFValues', async (c) => {
  const values = (await jsonList(c)).map(membersOf);
  const learnerId = c.req.query('userId');
  // Only an empty list together with a userId takes this path, and requireColleague has its say
  // before anything is shown. If values are sent, the userId is ignored; an empty list without one
  // falls through and yields an empty answer.
  if (learnerId && !values.length) return c.json(assignedTo(c.var.records, requireColleague(c, learnerId)));
  // All pairs are checked before any is looked up, so one bad pair refuses the whole request.
  for (const { fieldId, fieldValue } of values) {
    if (!c.var.records.userDefinedFields.some((field) => field.fieldId === fieldId))
      refuse(400, 'No such field.');
    // "NaN" stands for a field without a value.
    if (!is.text(fieldValue) || !/^(-?\d+|NaN)$/.test(fieldValue))
      refuse(400, 'A fieldValue must be a number, as text.');
  }
  // Field 7 with value 12 makes the key "7:12" and gives three skills. A pair without an entry,
  // such as "7:NaN", adds nothing. Lists of several pairs are joined as they are, without merging
  // a skill they share.
  return c.json(values.flatMap(({ fieldId, fieldValue }) => assignments[`${fieldId}:${fieldValue}`] ?? []));
});

/**
 * The skills of the employee band come first, then those the learner holds. A skill found in both
 * is listed from each, with the level of that source.
 */
const assignedTo = ({ skills: all, learnerSkills }: Records, { userId, employeeBand }: User) =>
  [
    ...(assignments[`7:${employeeBand}`] ?? []),
    ...learnerSkills.filter((held) => held.userId === userId),
  ].map(({ skillId, competencyLevel }) => ({
    skillId,
    competencyLevel,
    name: all.find((skill) => skill.skillId === skillId)?.name,
  }));

// The modular application answers for organisations that have the search service.
choosing.on('GET', ['/api/skills/explore', '/modular/api/skills/explore'], (c) => {
  // The parameter is repeated, once for each id, not separated by commas. If it is absent, the
  // categories aren't filtered. The ids stay text, which is why programCategoryId is turned into
  // text for the comparison.
  const categoryIds = c.req.queries('programCategoryIds') ?? [];
  if (!categoryIds.every((id) => WHOLE.test(id))) refuse(400, 'Each programCategoryIds must be one number.');
  return c.json(
    wantedSkills(c, catalogueSkillAnswers(c.var.records, c.var.user)).filter(
      ({ programCategoryId }) => !categoryIds.length || categoryIds.includes(String(programCategoryId)),
    ),
  );
});

/**
 * An empty list is rejected. The optional chaining keeps a null item from throwing before
 * is.number can judge it, and a level may be left out.
 */
const isSkillList = (value: unknown): value is { skillId: number; competencyLevel?: number | null }[] =>
  Array.isArray(value) &&
  value.length > 0 &&
  value.every((skill) => is.number(skill?.skillId) && is.optional(isLevel)(skill.competencyLevel));

/** All or none. A skill that the learner holds already stays as it is. */
choosing.post('/api/skill/mapSpecificSkillsToUser', async (c) => {
  const { records, user } = c.var;
  const request = await checkedBody(c, {
    skills: isSkillList,
    userContext: is.exactly(2),
    isSelfEnrolled: is.optional(is.flag),
  });
  // Run only for its refusal of unknown ids. It has to finish before the first push, or a bad id
  // late in the list would leave the earlier skills taken up.
  for (const { skillId } of request.skills) skillOf(c, skillId);
  const enrollmentType = request.isSelfEnrolled ? Origins.INTEREST : Origins.ROLE;
  // A level that is missing or null becomes 1.
  for (const skill of request.skills)
    if (!hasSkill(records, user, skill.skillId))
      records.learnerSkills.push(holds(user.userId, skill, skill.competencyLevel ?? 1, { enrollmentType }));
  return c.json(true);
});

/** The skill's unfinished modules go with it. */
choosing.get('/api/skill/unmapParticipantFromSkill/:skillId/:userId/:role', (c) => {
  const { records, user } = c.var;
  const hold = heldSkill(c);
  if (c.req.param('role') !== SKILL_ROLE) refuse(400, 'You have no such role in this skill.');
  if (!isOwnChoice(hold)) refuse(403, 'This skill was assigned to you.');

  // Modules with a completedOn are left out here, so their enrolments remain after the skill is
  // gone.
  const leftIds = learnerModules(records, user)
    .filter(({ skillId, completedOn }) => skillId === hold.skillId && !completedOn)
    .map(({ moduleId }) => moduleId);
  // Both conditions are needed: other users may be enrolled in the same modules, and their entries
  // must stay.
  records.enrolments = records.enrolments.filter(
    ({ userId, moduleId }) => userId !== user.userId || !leftIds.includes(moduleId),
  );
  // Compares by identity, so it relies on heldSkill returning the very object in the list and not
  // a copy.
  records.learnerSkills = records.learnerSkills.filter((each) => each !== hold);
  return c.json(true);
});
