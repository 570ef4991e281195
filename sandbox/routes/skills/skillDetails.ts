import { catalogueAnswer, learnerModuleAnswer, learnerModules } from '../../records/enrolments';
import { catalogueSkillAnswers } from '../../records/learnerSkills';
import { moduleSorts } from '../../records/moduleSorts';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { skillOf } from './heldSkill';

export const skillDetails = routeGroup();

/** Also of a skill that the learner only considers. A removed one is no failure. */
skillDetails.get('/api/skill/getSkillDetailsById/:skillId/:context', (c) => {
  if (c.req.param('context') !== '2') refuse(403, 'You can only ask as a learner.');
  const skill = catalogueSkillAnswers(c.var.records, c.var.user).find(
    ({ skillId }) => String(skillId) === c.req.param('skillId'),
  );
  if (!skill) return c.json({});
  const { modulesCount, completionPercentage, isSelfEnrolled, userSkillRoleName, learnersCount } = skill;
  return c.json({
    // As the catalogue has it: what the learner made of it stands beside it.
    skill: c.var.records.skills.find(({ skillId }) => skillId === skill.skillId),
    modulesCount,
    completionPercentage,
    isSelfEnrolled,
    userSkillRoleName,
    enrolledLearnerCount: learnersCount,
  });
});

skillDetails.get('/api/module/getSkillDetailsSummaryForLearner/:skillId', (c) => {
  const { skillId } = skillOf(c, c.req.param('skillId'));
  const sortOrder = c.req.query('sortOrder') ?? '';
  const comparison = moduleSorts.get(sortOrder) ?? refuse(400, `There is no sort "${sortOrder}".`);
  const own = learnerModules(c.var.records, c.var.user).filter((module) => module.skillId === skillId);
  return c.json(own.sort(comparison).map(learnerModuleAnswer));
});

/** All that the skill offers, whether the learner has it already or not. */
skillDetails.get('/api/module/getSkillDetailsSummaryForExplore/:skillId', (c) => {
  const { records, user } = c.var;
  const { skillId } = skillOf(c, c.req.param('skillId'));
  const withdrawn = records.modules.filter(({ isWithdrawn }) => isWithdrawn).map(({ moduleId }) => moduleId);
  return c.json(
    catalogueAnswer(records, user).filter(
      (module) => module.skillId === skillId && !withdrawn.includes(module.moduleId),
    ),
  );
});
