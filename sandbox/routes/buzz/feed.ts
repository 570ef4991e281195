/*
 * Answers the calls that read posts: the filtered feed, one post's details, its link, and the
 * lists a reader filters by. Bodies and queries are checked first; findPosts then picks the posts
 * and postAnswer shapes them for the user. Where a call names a single post, postOf decides
 * whether this user may see it.
 */
import { BuzzTypes, ShareTypes } from '../../buzz/BuzzPost';
import { postAnswer, roleInfo } from '../../buzz/buzzAnswers';
import { findPosts } from '../../buzz/findPosts';
import { skillAnswers } from '../../records/learnerSkills';
import { teamsOf } from '../../records/teams';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { postOf } from './lookUpPost';

const LEARNER = 2;
const STUDENT = 5;

/**
 * Zero is left out, because in these requests it stands for no id at all, as in a contextId of 0.
 */
const isId = (value: unknown): value is number => is.whole(value) && value > 0;
const isIdList = (value: unknown): value is number[] => Array.isArray(value) && value.every(isId);
const isUserContext = is.oneOf(LEARNER, STUDENT);
const isBuzzType = is.oneOf(...Object.values(BuzzTypes));

export const feed = routeGroup();

feed.post('/api/buzz/getBuzzPosts', async (c) => {
  const { records, user } = c.var;
  // An empty list of relevance filters passes, as Math.max of nothing is -Infinity; [1, 4] fails,
  // since 4 is above 3. A contextId of 7 with shareType 0 passes here and is refused below, where
  // the fields are seen together.
  const query = await checkedBody(c, {
    programId: is.exactly(0),
    userContext: isUserContext,
    contextId: is.whole,
    contextIds: is.optional(isIdList),
    takeCount: isId,
    skipCount: is.whole,
    latestBuzzId: is.exactly(0),
    buzzType: isBuzzType,
    shareType: is.oneOf(0, ...Object.values(ShareTypes)),
    sortType: is.optional(is.oneOf(1, 2, 3, 4, 5, 6, 7, 8, 9)),
    dateFilterType: is.optional(is.oneOf(0, 1, 2, 4, 5, 6, 7, 8, 9)),
    relevanceFilters: is.optional((value): value is number[] => isIdList(value) && Math.max(...value) <= 3),
    isDraftIncluded: is.optional(is.flag),
    isModuleLevel: is.optional(is.flag),
  });
  // An id means nothing without its kind.
  if ((query.contextId || query.contextIds?.length) && !query.shareType)
    refuse(400, 'Say by shareType whether these are skills, teams or modules.');
  return c.json({
    buzzPosts: findPosts(records, user, query).map((post) => postAnswer(records, user, post)),
    userSkillRoleInfo: roleInfo(records, user),
  });
});

feed.get('/api/buzz/getBuzzPostTypes', (c) =>
  c.json([
    { buzzPostTypeId: BuzzTypes.NORMAL, typeName: 'Posts', typeMeta: '' },
    { buzzPostTypeId: BuzzTypes.IDEA, typeName: 'Ideas', typeMeta: '' },
    { buzzPostTypeId: BuzzTypes.BLOG, typeName: 'Stories', typeMeta: '' },
  ]),
);

feed.post('/api/buzz/getApplicableFiltersForBuzz', async (c) => {
  const { records, user } = c.var;
  // Awaited for its refusal alone: the answer depends on the user, not on what is sent.
  await checkedBody(c, {
    buzzType: is.exactly(BuzzTypes.NORMAL),
    contextId: is.exactly(0),
    contextIds: is.list,
    isDraftIncluded: is.exactly(false),
    programId: is.exactly(0),
  });
  const values = (...ids: number[]) => ids.map((filterValueId) => ({ filterValueId }));
  return c.json({
    skills: skillAnswers(records, user).map(({ skillId, name }) => ({ skillId, skillName: name })),
    teams: teamsOf(records, user).map(({ teamId, teamName }) => ({ teamId, teamName })),
    dateFilters: values(2, 1, 4, 5, 6, 9),
    relevanceFilters: values(1, 2, 3),
  });
});

feed.get(
  '/api/buzz/getBuzzPostDetails/:id{[0-9]+}/:programId{[0-9]+}/:userContext{[25]}/:contextId{[0-9]+}',
  (c) => {
    const { records, user } = c.var;
    // postOf runs before postAnswer, so a post that is gone gives 404 and a hidden one 403,
    // without any of its content.
    const buzzPost = postAnswer(records, user, postOf(c, c.req.param('id')));
    return c.json({ buzzPost, userSkillRoleInfo: roleInfo(records, user) });
  },
);

feed.get('/api/buzz/getSharableLinkForBuzz/:id{[0-9]+}', (c) =>
  c.json(`${OWN_ADDRESS}/web/#!/programs/0/buzz/${postOf(c, c.req.param('id')).buzzPostId}`),
);

feed.get('/api/buzz/getUserSkillInfo', (c) => {
  // Query values are texts, so patterns are used where a body would be checked against numbers;
  // the anchors keep 10 from passing for 0.
  checkedQuery(c, { programId: /^0$/, userContext: /^2$/, contextId: /^0$/ });
  return c.json({ userSkillRoleInfo: roleInfo(c.var.records, c.var.user) });
});
