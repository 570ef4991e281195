/*
 * Works out an adaptive journey from the learner's skills and modules. The figures for one skill
 * compare the minutes of the modules on offer with those that the learner has done; the totals and
 * the choice of next skills build on them. The journey's items are its own steps and the modules
 * taken up since joining, passed through `itemsOf` like those of any other journey. A separate
 * answer proposes what to learn next within one skill. Nothing is stored here.
 */
import { secondsOf } from '../records/artifacts';
import { learnerModules } from '../records/enrolments';
import type { Journey } from '../records/journeys';
import { findHold } from '../records/learnerSkills';
import type { Records } from '../records/makeRecords';
import { explorationAnswer } from '../records/moduleAnswers';
import { newestIdOf } from '../records/modules';
import type { User } from '../records/users';
import { artifactAnswer } from '../artifacts/artifactAnswer';
import { itemsOf } from './journeyItems';

// An adaptive journey leads through the skills that its learner holds. Everything here is worked out anew
// with every answer, so that what was learnt a minute ago already counts.

const inHours = (minutes: number) => Math.round((100 * minutes) / 60) / 100;
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/** The hours that a skill's modules take, and those that the learner has behind them. */
export function skillFigures(records: Records, user: User, skillId: number) {
  const hold = findHold(records, user, skillId);
  // Only a module's newest version counts, so that a revised module does not add its time twice.
  const offered = records.modules.filter(
    (module) => module.skillId === skillId && module.moduleId === newestIdOf(module) && !module.isWithdrawn,
  );
  // This list is not narrowed here to newest or unwithdrawn modules, so it may hold some that the
  // target leaves out.
  const taken = learnerModules(records, user).filter((module) => module.skillId === skillId);
  const target = sum(offered.map(({ estimatedTime }) => estimatedTime));
  // Part of a module counts for part of its time. With 60 minutes at 50% and 30 minutes at 100%,
  // 60 of 90 minutes are done: 1 hour of 1.5.
  const completed = sum(
    taken.map(({ estimatedTime, completionPercentage }) => (estimatedTime * completionPercentage) / 100),
  );
  // A skill without modules has a target of 0, and `&&` then gives 0 instead of dividing by it.
  // The percentage comes from the minutes, before the hours are rounded.
  return {
    skillId,
    currentSkillScore: hold?.currentSkillScore ?? 0,
    initialSkillScore: hold?.previousSkillScore ?? 0,
    completionPercentage: target && (100 * completed) / target,
    completedLearningHours: inHours(completed),
    targetLearningHours: inHours(target),
  };
}

export const allSkillFigures = (records: Records, user: User) =>
  records.learnerSkills
    .filter(({ userId }) => userId === user.userId)
    .map(({ skillId }) => skillFigures(records, user, skillId));

/** The skills with the most to learn come first. */
export const nextSkills = (records: Records, user: User) =>
  allSkillFigures(records, user)
    .map((figures) => ({ ...figures, left: figures.targetLearningHours - figures.completedLearningHours }))
    .filter(({ left }) => left > 0)
    .sort((a, b) => b.left - a.left)
    .slice(0, 3)
    .flatMap(({ skillId }) => records.skills.filter((skill) => skill.skillId === skillId))
    .map(({ skillId, name, imageUrl }) => ({ skillId, skillName: name, skillImageUrl: imageUrl }));

export function adaptiveFigures(records: Records, user: User) {
  const figures = allSkillFigures(records, user);
  const completedLearningHours = sum(figures.map((skill) => skill.completedLearningHours));
  const targetLearningHours = sum(figures.map((skill) => skill.targetLearningHours));
  // Skills weigh by their hours. With 1 of 2 hours done in one skill and 3 of 10 in another, this
  // gives 33.3%, where the mean of the two percentages would be 40%.
  const completedPercentage = targetLearningHours && (100 * completedLearningHours) / targetLearningHours;
  return { completedLearningHours, targetLearningHours, completedPercentage };
}

/** What the learner began with, and every module that was added since. */
export function adaptiveItems(records: Records, user: User, journey: Journey) {
  // Stays undefined for a learner who has not joined, and then no modules are added.
  const joinedOn = records.journeyPlaces.find(
    (place) => place.userId === user.userId && place.journeyId === journey.journeyId,
  )?.joinedOn;
  const known = journey.steps.map(({ item }) => item);
  // Modules that are steps already are passed over, or they would appear twice.
  const added = learnerModules(records, user).filter(
    ({ moduleId, enrolledOn }) => joinedOn && enrolledOn > joinedOn && !known.includes(moduleId),
  );
  // The additions go to the end of a new list, so the journey in the records is unchanged and its
  // own steps keep their positions, from which `itemsOf` derives their mandatory ids.
  const steps = [...journey.steps, ...added.map(({ moduleId }) => ({ item: moduleId, launchDay: 0 }))];
  const { learningItems, modules, artifacts } = itemsOf(records, user, { ...journey, steps });
  return {
    learningItems: learningItems.map((item) => ({ ...item, id: String(item.id) })),
    modules,
    artifacts,
  };
}

/** What the journey asks for in one skill, and what would help next. */
export function nextLearning(records: Records, user: User, journey: Journey, skillId: number) {
  const skill = records.skills.find((each) => each.skillId === skillId);
  // By module id, so that each module of the skill can be matched with the learner's own copy, if
  // there is one.
  const own = new Map(learnerModules(records, user).map((module) => [module.moduleId, module]));
  const ofSkill = records.modules.filter(
    (module) => module.skillId === skillId && module.moduleId === newestIdOf(module) && !module.isWithdrawn,
  );
  // Not completed, which includes modules that the learner never enrolled in.
  const open = ofSkill.filter(({ moduleId }) => !own.get(moduleId)?.completedOn);
  const mandatory = open.filter(({ moduleId }) => own.get(moduleId)?.isMandatory);
  // Artifacts name their skills by text, not by id, so an unknown skill finds none. The two
  // shortest are taken; filter has made a new list, so sorting leaves the records in their order.
  const artifacts = records.artifacts
    .filter(({ skills }) => skill && skills.includes(skill.name))
    .sort((a, b) => secondsOf(a) - secondsOf(b))
    .slice(0, 2);
  // Up to three of the open modules that are not mandatory, in the order of the records.
  const recommended = open.filter((module) => !mandatory.includes(module)).slice(0, 3);
  // Cuts a module or artifact down to its id, as text, since artifact ids are texts already.
  const entry = ({ id }: { id: number | string }) => ({ id: String(id) });
  return {
    mandatoryLearning: mandatory.map(({ moduleId }) => entry({ id: moduleId })),
    recommendations: [...recommended.map(({ moduleId }) => ({ id: moduleId })), ...artifacts].map(entry),
    modules: [...mandatory, ...recommended].map((module) => explorationAnswer(records, user, module)),
    artifacts: artifacts.map((artifact) => artifactAnswer(records, user, artifact)),
  };
}
