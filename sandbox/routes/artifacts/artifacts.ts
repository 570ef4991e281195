/*
 * Answers what a learner does with an artifact: open it, report time spent, review it, share it
 * and look for similar ones. Handlers find the artifact first, through one helper that ends the
 * request with a 404, and read or change the sandbox's records for the signed-in user. Opening
 * records a visit, and tracking later reads that visit to tell whether the artifact is completed.
 */
import type { Context } from 'hono';

import { articleOf } from '../../artifacts/articleOf';
import { artifactAnswer, averageRatingOf, reviewsOf, visitOf } from '../../artifacts/artifactAnswer';
import { addReview, recordVisit } from '../../artifacts/progress';
import { reviewAnswer } from '../../artifacts/reviews';
import type { Artifact } from '../../records/artifacts';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FILLED, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { pageOf } from '../../server/paging';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

/**
 * Anchored at both ends, so a missing value that the caller turned into "undefined" is refused.
 */
const VIEW_SOURCE =
  /^(search|related|recommendation|link|trending|inprogress|buzz|mobilechat|journey|pazijexSearch)$/;
const LEAST_SECONDS = 10;
const LONGEST_COMMENT = 3000;

/** Its ":id" takes any word, so it comes after the other routes under /api/artifacts. */
export const artifacts = routeGroup();

/**
 * The id comes from the path unless one is given, as for the link and the review, which carry it
 * in the query or the body.
 */
const artifactOf = (c: Context<SandboxEnv>, id: unknown = c.req.param('id')) =>
  c.var.records.artifacts.find((artifact) => artifact.id === id) ?? refuse(404, 'No such artifact.');

function askedPage<Item>(c: Context<SandboxEnv>, items: Item[]) {
  const { skip, limit } = checkedQuery(c, { skip: WHOLE, limit: WHOLE });
  return pageOf(items, { offset: skip, limit });
}

artifacts.get('/api/artifacts/getSharableLinkForArtifact/', (c) => {
  const query = checkedQuery(c, { artifactId: FILLED, artifactType: FILLED, artifactName: FILLED });
  const { id, type, title } = artifactOf(c, query.artifactId);
  if (query.artifactType !== type || query.artifactName !== title)
    refuse(400, "artifactType and artifactName must be the artifact's own.");
  // Encoding before `btoa` matters, since `btoa` throws on characters beyond Latin-1.
  return c.json(
    `${OWN_ADDRESS}/web/#!/artifact/${btoa(encodeURIComponent(JSON.stringify({ moduleId: id })))}`,
  );
});

artifacts.post('/api/artifacts/addreviews', async (c) => {
  const { artifactId, rating, comments } = await checkedBody(c, {
    artifactId: is.filled,
    rating: is.oneOf(1, 2, 3, 4, 5),
    // An empty comment passes, but a missing one doesn't. 3000 characters are accepted and 3001
    // refused.
    comments: (value): value is string => is.text(value) && value.length <= LONGEST_COMMENT,
  });
  addReview(c.var.records, c.var.user, { artifactId: artifactOf(c, artifactId).id, rating, comments });
  return c.json(true);
});

artifacts.get('/api/artifacts/:id', (c) => {
  const { records, user } = c.var;
  const artifact = artifactOf(c);
  // Checked before the visit is recorded, so a refused opening leaves no trace.
  checkedQuery(c, { view: /^true$/, viewSource: VIEW_SOURCE, clientSkillId: /^([1-9]\d*)?$/ });
  // The visit has to exist before the answer is built, or a first opening would come back as not
  // enrolled.
  recordVisit(records, user, artifact.id);
  return c.json({ ...artifactAnswer(records, user, artifact), content_raw: articleOf(artifact) });
});

/** `timeSpent` is all of this opening so far. The last one reported holds, so that a wrong count shows. */
artifacts.get('/api/artifacts/:id/track', (c) => {
  const { records, user } = c.var;
  const artifactId = artifactOf(c).id;
  const query = checkedQuery(c, { analyticsId: WHOLE, timeSpent: /^\d+(\.\d+)?$/ });
  const timeSpent = Number(query.timeSpent);
  if (timeSpent < LEAST_SECONDS) refuse(400, `timeSpent is at least ${LEAST_SECONDS}.`);

  const usages = records.artifactUsages;
  // Zero is falsy and so adds a record. `push` returns the new length, which equals the id just
  // given: after two usages the third gets id 3 and lies at index 2. This holds as long as no
  // usage is ever removed from the list.
  const analyticsId =
    Number(query.analyticsId) ||
    usages.push({ analyticsId: usages.length + 1, userId: user.userId, artifactId, timeSpent });
  const usage = usages[analyticsId - 1];
  // Also catches an id beyond the list, where `usage` is undefined.
  if (usage?.userId !== user.userId || usage.artifactId !== artifactId)
    refuse(404, 'You have no such record of this artifact.');
  usage.timeSpent = timeSpent;
  return c.json({ analyticsId, isComplete: !!visitOf(records, user, artifactId)?.isCompleted });
});

artifacts.get('/api/artifacts/:id/reviews', (c) => {
  const { records } = c.var;
  const { id } = artifactOf(c);
  const reviews = reviewsOf(records, id).map((review, index) => reviewAnswer(records.users, review, index));
  return c.json({
    results: askedPage(c, reviews),
    totalCount: reviews.length,
    averageOfRating: averageRatingOf(records, id),
  });
});

/** Those that share a skill with it. */
artifacts.get('/api/artifacts/:id/similar', (c) => {
  const { records, user } = c.var;
  const artifact = artifactOf(c);
  const likeness = ({ skills }: Artifact) => skills.filter((name) => artifact.skills.includes(name)).length;
  // `filter` makes a new array, so sorting leaves the records in their order. Equal likeness keeps
  // that order too.
  const similar = records.artifacts
    .filter((other) => other !== artifact && likeness(other) > 0)
    .sort((a, b) => likeness(b) - likeness(a));
  return c.json({
    results: askedPage(c, similar).map((other) => artifactAnswer(records, user, other)),
    count: similar.length,
  });
});
