/*
 * Recommends modules and artefacts to the signed-in learner. Most routes start from what the
 * learner isn't enrolled in, sorted by popularity, and keep what fits a reason: recent searches,
 * skills, peers or the manager. A table maps the reasons to functions, and a loop turns each into
 * a route with the same form of answer. The remaining routes serve skill gaps, trending modules,
 * modules to explore and a check on the manager.
 */
import type { Context } from 'hono';

import { inDays } from '../../records/dates';
import { EnrolledBy, learnerModules } from '../../records/enrolments';
import { isOwnChoice } from '../../records/learnerSkills';
import { EMPLOYEE_BAND } from '../../records/signInAnswer';
import { Contexts, type User } from '../../records/users';
import { allEntries, moduleEntries } from '../../search/entriesOf';
import { byPopularity, byRecency, isEnrolled, isOfSkill, Statuses, type Entry } from '../../search/Entry';
import { findEntries } from '../../search/findEntries';
import { recentSearches } from '../../search/recentSearches';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

/**
 * It counts modules and artefacts separately, so up to 30 items are recommended in all.
 */
const RECOMMENDED_OF_A_KIND = 15;
const TRENDING = 25;
const NEW_FOR_DAYS = 115;
const INTEREST_BASED = '2';
const WANTED_LEVEL = 2;

type Asked = Context<SandboxEnv>;

export const recommendations = routeGroup();

const answersOf = (entries: Entry[]) => entries.map(({ answer }) => answer);

/** What the learner hasn't taken up yet, the most popular first. */
const candidatesFor = ({ var: { records, user } }: Asked) =>
  allEntries(records, user)
    .filter((entry) => !isEnrolled(entry))
    .sort(byPopularity);

/**
 * The filter keeps the order by popularity, and an entry that fits several of the holdings still
 * appears once. Without holdings nothing is recommended.
 */
const inSkills = (c: Asked, holdings: { skillId: number }[]) =>
  candidatesFor(c).filter((entry) => holdings.some(({ skillId }) => isOfSkill(entry, skillId)));

const heldSkills = ({ var: { records, user } }: Asked) =>
  records.learnerSkills.filter(({ userId }) => userId === user.userId);

/** Somebody likes the topics of the modules that they chose themselves. */
const likedBy = (c: Asked, user: User) =>
  learnerModules(c.var.records, user).filter(({ enrollmentType }) => enrollmentType === EnrolledBy.SELF);

/**
 * A manager who isn't a learner too has no choices to go by, so the result is undefined, as it is
 * for a user without a manager.
 */
const learningManagerOf = ({ var: { records, user } }: Asked) =>
  records.users.find(
    ({ userId, contexts }) => userId === user.managerId && contexts.includes(Contexts.LEARNER),
  );

/** The runner-up of each kind travels along, but isn't among the `learningItems`. */
function recommendationAnswer(ranked: Entry[]) {
  // One more of each kind is kept than is recommended. With 20 modules and 3 artefacts, `modules`
  // has 16 entries, `artefacts` 3, and `learningItems` 15 + 3 = 18.
  const [modules = [], artefacts = []] = ['module', 'artifact'].map((kind) =>
    ranked.filter((entry) => entry.kind === kind).slice(0, RECOMMENDED_OF_A_KIND + 1),
  );
  return {
    learningItems: [modules, artefacts]
      .flatMap((entries) => entries.slice(0, RECOMMENDED_OF_A_KIND))
      .map(({ id }) => ({ id: String(id) })),
    modules: answersOf(modules),
    artefacts: answersOf(artefacts),
  };
}

/**
 * The keys become the ends of the paths below, so renaming one moves its route.
 */
const categories: Record<string, (c: Asked) => Entry[]> = {
  RecentSearch(c) {
    // The candidates are fetched once for all texts, because the Set tells entries apart by
    // identity. An entry found by two texts keeps its first place, so the order follows the texts
    // and not popularity overall.
    const candidates = candidatesFor(c);
    const texts = recentSearches(c.var.records, c.var.user);
    return [...new Set(texts.flatMap((text) => findEntries(candidates, text)))];
  },
  TopicsLiked: (c) => inSkills(c, likedBy(c, c.var.user)),
  UDFForLearner(c) {
    const { records, user } = c.var;
    // The employee band is the one field accepted; another number is refused even if such a field
    // exists.
    if (Number(checkedQuery(c, { udfId: WHOLE }).udfId) !== EMPLOYEE_BAND)
      refuse(400, 'udfId: you have no value for this field.');
    // The learner is left out by identity, so their own modules don't count as those of a peer.
    const peers = records.users.filter((peer) => peer !== user && peer.employeeBand === user.employeeBand);
    return inSkills(
      c,
      peers.flatMap((peer) => learnerModules(records, peer)),
    );
  },
  UserSkills(c) {
    // Without the parameter, all held skills count. With 2, those that the learner chose count,
    // and with 1 the others. A value such as '1,2' fails the pattern and is refused.
    if (c.req.query('enrollmentType') === undefined) return inSkills(c, heldSkills(c));
    const isChosen = checkedQuery(c, { enrollmentType: /^[12]$/ }).enrollmentType === INTEREST_BASED;
    return inSkills(
      c,
      heldSkills(c).filter((hold) => isOwnChoice(hold) === isChosen),
    );
  },
  // The order by recency replaces that by popularity. An entry published exactly at the limit is
  // still new.
  NewlyAddedToSkills: (c) =>
    inSkills(c, heldSkills(c))
      .filter(({ publishedOn }) => publishedOn >= inDays(-NEW_FOR_DAYS))
      .sort(byRecency),
  ManagerContent(c) {
    const manager = learningManagerOf(c);
    return manager ? inSkills(c, likedBy(c, manager)) : [];
  },
};

// The category function runs on each request, so changes to the records show at once.
for (const [name, rank] of Object.entries(categories))
  recommendations.get(`/api/learner/getRecommendationBasedOn${name}`, (c) =>
    c.json(recommendationAnswer(rank(c))),
  );

recommendations.get('/api/learner/recommendations/skill-gap', (c) => {
  // Before an assessment there are no gaps, and the lists come back empty. Afterwards a skill held
  // at level 1 is a gap, and one at level 2 isn't.
  const isSkillAssessmentTaken = c.var.records.assessedUserIds.includes(c.var.user.userId);
  const gaps = heldSkills(c).filter((held) => isSkillAssessmentTaken && held.competencyLevel < WANTED_LEVEL);
  return c.json({ ...recommendationAnswer(inSkills(c, gaps)), isSkillAssessmentTaken });
});

recommendations.get('/api/learner/checkIfManagerHasLearnerContext', (c) => c.json(!!learningManagerOf(c)));

recommendations.get('/api/module/getTrendingModules', (c) => {
  // The modules are picked out before the cut, or artefacts would use up some of the 25 places.
  const modules = candidatesFor(c).filter(({ kind }) => kind === 'module');
  return c.json(answersOf(modules.slice(0, TRENDING)));
});

/** It leads beyond the learner's own skills, and keeps a module until it is completed. */
recommendations.get('/api/module/getModulesForExploration/-1/:count{[0-9]+}', (c) => {
  // This starts from the modules themselves and not from the candidates, so modules that the
  // learner has begun stay in. The path takes digits alone, and a count of 0 gives an empty list.
  const open = moduleEntries(c.var.records, c.var.user).filter(({ status }) => status !== Statuses.COMPLETED);
  const chosen = open.sort(byPopularity).slice(0, Number(c.req.param('count')));
  return c.json({ recommendedModules: answersOf(chosen) });
});
