/*
 * Serves the figures on a skill's page: its description with the scale of levels, the learner's
 * scores and progress, and the number of artifacts for each skill. The scores route has two forms,
 * and only the short one needs the learner to hold the skill. The long one works out progress from
 * the learner's modules and artifacts, and takes from the hold what it can.
 */
import { artifactEntries } from '../../search/entriesOf';
import { isEnrolled, isOfSkill, Statuses } from '../../search/Entry';
import { learnerModules } from '../../records/enrolments';
import { catalogueSkillAnswers, findHold } from '../../records/learnerSkills';
import { scoreOfLevel } from '../../records/skillAssessments';
import { competencyLevels } from '../../records/skills';
import { checkedQuery } from '../../server/checkedQuery';
import { routeGroup } from '../../server/routeGroup';
import { holdOf, skillOf, SKILL_LEARNING } from './heldSkill';

/** One skill's page, also for a learner who only considers it. */
export const skillPage = routeGroup();

/** A removed skill is no failure: its record is empty. */
skillPage.get(`${SKILL_LEARNING}/skills/skillDetails/:skillId`, (c) => {
  const { records, user } = c.var;
  const skill = catalogueSkillAnswers(records, user).find(
    ({ skillId }) => String(skillId) === c.req.param('skillId'),
  );
  if (!skill) return c.json({});
  const { skillId, name, description, imageUrl, programCategoryName, programName } = skill;
  return c.json({
    ...{ skillId, name, description, imageUrl, programCategoryName, programName },
    modulesCount: skill.modulesCount,
    userSkillRoleName: skill.userSkillRoleName,
    proficiency: competencyLevels.map(({ level, levelName, levelDescription }) => ({
      levelId: level,
      level: levelName,
      description: levelDescription,
    })),
  });
});

/**
 * The number of levels doubles as the top level, which holds only while levels run from 1 without
 * gaps.
 */
const HIGHEST = competencyLevels.length;
/**
 * The times are in minutes: 90 and 30 give 2 hours.
 */
const inHours = (modules: { estimatedTime: number }[]) =>
  modules.reduce((total, { estimatedTime }) => total + estimatedTime, 0) / 60;

skillPage.get(`${SKILL_LEARNING}/skillScores/:skillId`, (c) => {
  const { records, user } = c.var;
  const id = c.req.param('skillId');
  if (c.req.query('includeLearningMetrics') === undefined) {
    const { skillId, currentSkillScore } = holdOf(c, id);
    return c.json({ skillId, skillScore: currentSkillScore });
  }

  checkedQuery(c, { includeLearningMetrics: /^true$/ });
  const { skillId } = skillOf(c, id);
  // May find nothing, hence the fallbacks below: hours are then summed from the modules, and score
  // and level are null.
  const hold = findHold(records, user, skillId);
  const modules = learnerModules(records, user).filter((module) => module.skillId === skillId);
  const completed = modules.filter(({ completedOn }) => completedOn);
  const artifacts = artifactEntries(records, user).filter(
    (entry) => isEnrolled(entry) && isOfSkill(entry, skillId),
  );
  // Level 0 means none yet and becomes null, which the && below pass on to the 360 score and the
  // target. Level 3 has target 4; the highest level has itself.
  const level = hold?.competencyLevel || null;
  const isCareerSkill = records.careerSteps.some(
    ({ userId, skillIds }) => userId === user.userId && skillIds.includes(skillId),
  );
  // learningAgilityScore is the share of completed modules, 75 for 3 of 4. The leading
  // modules.length gives 0 instead of NaN when there are none.
  return c.json({
    skillId,
    modules: { completedCount: completed.length, totalCount: modules.length },
    artifacts: {
      completedCount: artifacts.filter(({ status }) => status === Statuses.COMPLETED).length,
      totalCount: artifacts.length,
    },
    learningHours: hold?.learningHours ?? { current: inHours(completed), target: inHours(modules) },
    skillScore: hold?.currentSkillScore ?? null,
    learningAgilityScore: modules.length && (100 * completed.length) / modules.length,
    degree360AssessmentScore: level && scoreOfLevel(level),
    proficiency: {
      current: level,
      target: level && Math.min(HIGHEST, level + 1),
      careerTarget: isCareerSkill ? HIGHEST - 1 : null,
    },
  });
});

// Counts artifacts whether enrolled in or not, unlike the scores above, and lists skills that have
// none with 0.
skillPage.get(`${SKILL_LEARNING}/skills/artifacts/count`, (c) => {
  const { records, user } = c.var;
  const entries = artifactEntries(records, user);
  return c.json(
    records.skills.map(({ skillId }) => ({
      skillId,
      artifactsCount: entries.filter((entry) => isOfSkill(entry, skillId)).length,
    })),
  );
});
