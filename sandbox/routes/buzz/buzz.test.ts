/*
 * Checks the feed, its posts and comments, and the search for people. A post is made in two steps,
 * as in the app: an entry is reserved to get its id, then saved under that id with its content and
 * audience. The helpers send complete, valid requests, and each test passes in just the fields it
 * is about. Several tests sign in as others on the same client to see one post through different
 * eyes.
 */
import { PostStatus, ShareTypes } from '../../buzz/BuzzPost';
import { testClient } from '../../testClient';

/**
 * Asks for up to 100 posts with no filter set, so that the tests can take the answer as the whole
 * feed.
 */
const QUERY = {
  programId: 0,
  userContext: 2,
  contextId: 0,
  contextIds: [],
  takeCount: 100,
  skipCount: 0,
  latestBuzzId: 0,
  buzzType: 1,
  shareType: 0,
  sortType: 5,
  dateFilterType: 0,
  relevanceFilters: [],
  isDraftIncluded: true,
  isModuleLevel: false,
};

/**
 * Pages count from 1 here, while the search for everybody sends page 0. The user left out is asha
 * herself.
 */
const SEARCH = {
  excludeSelectedUsers: true,
  fetchAllUsers: false,
  fetchOnlyActiveUsers: true,
  fetchUserWithValidEmailIds: false,
  includeSkillScore: true,
  pagingInfo: { pageNumber: 1, pageSize: 25 },
  restrictToMyUsers: false,
  userIdsToExclude: [1001],
  userFieldFilters: [],
  searchString: '',
};

type Post = Record<string, unknown> & { buzzPostId: number; createdOn: string };

async function signedIn(userName = 'asha') {
  const client = testClient();
  await client.signIn(userName);
  const feed = async (changes: object = {}): Promise<Post[]> =>
    (await client.post('/api/buzz/getBuzzPosts', { ...QUERY, ...changes })).body.buzzPosts;
  const reserve = async () =>
    Number((await client.post('/api/buzz/generateBuzzPostEntry/0/2/1', {})).body.buzzPostId);
  const save = (changes: object) =>
    client.post('/api/buzz/saveBuzzPost', {
      status: PostStatus.PUBLISHED,
      createdBy: client.sandbox.records.sessions.at(-1)!.user.userId,
      authorName: '',
      authorProfileImage: '',
      businessRoleName: '',
      isUnRead: false,
      contextImage: '',
      buzzPostContent: 'Good morning',
      buzzPostShareType: ShareTypes.ALL,
      buzzPostContextType: 1,
      buzzPostContextId: 0,
      contextName: '',
      batchId: 0,
      batchName: '',
      buzzPostMetaData: '{}',
      viewCount: 0,
      audioReplyCount: 0,
      videoReplyCount: 0,
      textReplyCount: 0,
      createdOn: null,
      audiences: [],
      audiencesDetail: [],
      attachments: [],
      recentViewers: [],
      isNewPost: false,
      convertedPageInfos: [],
      copyInMail: false,
      ...changes,
    });
  return { ...client, feed, reserve, save };
}

const idsOf = (posts: Post[]) => posts.map(({ buzzPostId }) => buzzPostId);

// The three pages are asked for at once, so none may depend on an earlier one having been read.
// Skipping exactly as many posts as there are gives an empty list, not an error.
test('pages follow each other without a gap, and end with an empty one', async () => {
  const { feed } = await signedIn();
  const all = idsOf(await feed());
  const pages = await Promise.all([0, 10, 20].map((skipCount) => feed({ takeCount: 10, skipCount })));
  expect(pages.flatMap(idsOf)).toEqual(all.slice(0, 30));
  expect(await feed({ skipCount: all.length })).toEqual([]);
});

// Each row pairs a change to the query with a condition that every post returned must meet.
test.each<[object, (post: Post) => boolean]>([
  [{ shareType: 3, contextIds: [11, 17] }, ({ contextName }) => /Safely|Repair/.test(String(contextName))],
  [
    { shareType: 7, contextId: 101, isModuleLevel: true },
    (post) => post.contextName === 'Fire Safety Basics',
  ],
  [{ dateFilterType: 4 }, ({ createdOn }) => Date.now() - Date.parse(createdOn) < 9 * 86_400_000],
  [{ relevanceFilters: [1] }, ({ createdBy }) => createdBy === '1001'],
  [{ relevanceFilters: [2] }, ({ createdBy }) => createdBy !== '1001'],
  [{ isDraftIncluded: false }, ({ status }) => status === PostStatus.PUBLISHED],
])('the feed keeps to %j', async (changes, isRight) => {
  const { feed } = await signedIn();
  const posts = await feed(changes);
  // Some posts must remain and some must go. Otherwise a filter that returns nothing, or one that
  // is ignored, could pass unnoticed.
  expect(posts.length).toBeGreaterThan(0);
  expect(posts.length).toBeLessThan((await feed()).length);
  expect(posts.filter((post) => !isRight(post))).toEqual([]);
});

test.each([
  [4, 'createdOn', 1],
  [5, 'createdOn', -1],
  [6, 'viewCount', 1],
  [9, 'textReplyCount', -1],
  [1, 'status', 1],
])('sort %i goes by %s', async (sortType, field, direction) => {
  const values = (await (await signedIn()).feed({ sortType })).map((post) => post[field] as string | number);
  // The comparison gives -1, 0 or 1 and works for texts and numbers alike. A direction of -1 turns
  // it round, so 3 comes before 2.
  const sorted = [...values].sort((a, b) => direction * (a < b ? -1 : Number(a > b)));
  expect(values).toEqual(sorted);
});

// The last column names who must see the post. Its author asha is in each row, even where she
// isn't among the chosen people.
test.each<[string, object, string[]]>([
  ['everybody', { buzzPostShareType: ShareTypes.ALL }, ['asha', 'mateo', 'tara', 'leo']],
  ['a skill', { buzzPostShareType: ShareTypes.SPECIFIC_CONTEXT, buzzPostContextId: 11 }, ['asha', 'leo']],
  [
    'a team',
    { buzzPostShareType: ShareTypes.SPECIFIC_TEAM, buzzPostContextType: 4, buzzPostContextId: 201 },
    ['asha', 'mateo'],
  ],
  [
    'chosen people',
    { buzzPostShareType: ShareTypes.SPECIFIC, buzzPostContextType: 0, audiences: [1003] },
    ['asha', 'tara'],
  ],
  ['nobody, as a draft', { status: PostStatus.DRAFT }, ['asha']],
])('a post for %s reaches only those', async (_, changes, readers) => {
  const { reserve, save, signIn, feed } = await signedIn();
  const buzzPostId = await reserve();
  // A reserved entry has an id but mustn't show in the feed before it is saved.
  expect(idsOf(await feed())).not.toContain(buzzPostId);
  expect((await save({ buzzPostId, ...changes })).body).toMatchObject({ buzzPostId, createdBy: '1001' });
  for (const reader of ['asha', 'mateo', 'tara', 'leo']) {
    await signIn(reader);
    // The reader's name is compared along with the result, so that a failure tells whose feed was
    // wrong.
    expect([reader, idsOf(await feed()).includes(buzzPostId)]).toEqual([reader, readers.includes(reader)]);
  }
});

// Each row lacks something its audience or content needs, or names something that isn't the
// author's to use. A text of one space counts as none.
test.each<[string, object]>([
  ['chosen people, with none chosen', { buzzPostShareType: ShareTypes.SPECIFIC, buzzPostContextType: 0 }],
  ['an audience under a programme, likewise', { buzzPostShareType: 2, buzzPostContextId: 1 }],
  ["a skill that isn't the author's", { buzzPostShareType: 3, buzzPostContextId: 19 }],
  ['a team with the context type of a skill', { buzzPostShareType: 4, buzzPostContextId: 201 }],
  ['everybody, without a text', { buzzPostContent: ' ' }],
  ["everybody, with somebody else's file", { attachments: [{ attachmentId: 21 }] }],
])('nothing is published for %s', async (_, changes) => {
  const { reserve, save } = await signedIn();
  expect((await save({ buzzPostId: await reserve(), ...changes })).status).toBe(400);
});

test('a post is opened with its reason to refuse, and deleted only by its author', async () => {
  const { get, signIn, reserve, save } = await signedIn();
  // Gives the error code from the body if there is one, and the HTTP status otherwise. Hence 200
  // for a post that opens, 2 for one that mateo may not see and 1 for one that is gone.
  const open = async (id: number) => {
    const { status, body } = await get(`/api/buzz/getBuzzPostDetails/${id}/0/2/0`);
    return body.errorCode ?? status;
  };
  const id = await reserve();
  await save({ buzzPostId: id, buzzPostShareType: 6, buzzPostContextType: 0, audiences: [1003] });
  const remove = async () => (await get(`/api/buzz/deleteBuzzPost/${id}`)).body;
  await signIn('mateo');
  // Mateo's attempt to delete must fail without harm, as the next lines need the post to be there
  // still.
  expect([await open(id), await remove()]).toEqual([2, false]);
  await signIn('asha');
  expect([await open(id), await remove(), await open(id)]).toEqual([200, true, 1]);
});

test('comments are written, answered, changed, given files and deleted with their answers', async () => {
  const { get, post, feed, sandbox } = await signedIn();
  const buzzPostId = (await feed())[3]!.buzzPostId;
  const path = `/api/buzz/getBuzzPostComments/${buzzPostId}/true`;
  // Reading the comments also gives the id of this view, which every comment has to carry. One
  // that is off by one is refused.
  const { buzzPostViewId: viewId } = (await get(path)).body;
  const body = {
    buzzPostId,
    textComment: 'First!',
    videoComment: '',
    audioComment: '',
    viewId,
    replyToCommentId: null,
    deletedAttachmentIds: [],
  };
  const write = (changes = {}) => post('/api/buzz/saveBuzzPostComment/', { ...body, ...changes });
  expect((await write({ viewId: viewId + 1 })).status).toBe(400);
  // The answer is the bare id of the new comment, which the reply then names.
  const { body: commentId } = await write();
  await write({ replyToCommentId: commentId, textComment: 'Second!' });

  // Each of these characters takes three bytes in UTF-8 and so nine characters once encoded, which
  // makes a header of 27,000. Unencoded, the text couldn't be sent as a header at all.
  const longest = 'आ'.repeat(3000);
  const form = new FormData();
  for (const index of [0, 1])
    form.append(`fileStream${index}[file]`, new Blob(['abc']), `photo_${index}.png`);
  // Goes straight to the app, because the files travel as a form and the rest in headers. The
  // access token must therefore be added by hand. Content-Type is left out, since the form's
  // boundary has to be filled in with it.
  const answer = await sandbox.app.request(`/api/buzz/uploadComents?commentId=${commentId}`, {
    method: 'POST',
    body: form,
    headers: {
      'Access-Token': sandbox.records.sessions.at(-1)!.accessToken,
      type: 'attachment',
      buzzPostId: String(buzzPostId),
      viewId: String(viewId),
      txtComment: encodeURIComponent(longest),
    },
  });
  // The message is itself a JSON text, so the comment has to be parsed a second time.
  const changed = JSON.parse((await answer.json()).message);
  expect(changed).toMatchObject({ textComment: longest, replyCount: 1 });
  expect(changed.commentAttachments).toHaveLength(2);

  const [kept, gone] = changed.commentAttachments;
  // Deletes one of the two files. A comment that answers no other has 0 here, where writing it
  // sent null.
  const update = { ...body, commentId, replyToCommentId: 0, deletedAttachmentIds: [gone.attachmentId] };
  expect((await post('/api/buzz/updateBuzzComment', update)).body).toBe(true);
  const [{ commentAttachments }] = (await get(path)).body.buzzPostComments;
  expect(commentAttachments).toMatchObject([{ attachmentId: kept.attachmentId }]);
  // The update must leave the reply in place, as it is deleted only along with its comment below.
  expect((await get(`/api/buzz/getCommentReplies/${commentId}`)).body).toHaveLength(1);
  expect((await get(`/api/buzz/deleteBuzzComment?commentId=${commentId}`)).body).toBe(true);
  expect((await get(path)).body.buzzPostComments).toEqual([]);
});

// The first row counts everybody but the excluded user, and the others narrow that down.
test.each<[object, number]>([
  [{}, 69],
  [{ searchString: 'CHEN' }, 1],
  [{ restrictToMyUsers: true }, 0],
  [{ userFieldFilters: [{ fieldId: 7, listItemIds: [13], fieldType: 'List' }] }, 7],
  [{ programLevelFilterInfo: { userIdsToExclude: [], programId: 3 } }, 2],
])('people who match %j: %i', async (changes, count) => {
  const { post } = await signedIn();
  const { body } = await post('/api/user/searchUsers', { ...SEARCH, ...changes });
  expect(body.totalUserCount).toBe(count);
  const everybody = {
    ...SEARCH,
    ...changes,
    fetchAllUsers: true,
    pagingInfo: { pageNumber: 0, pageSize: 25 },
  };
  // Gives bare ids without pages, so all 69 come at once. The first 25 must match the first page
  // of the other search, in the same order.
  const { body: ids } = await post('/api/user/searchAllUsers', everybody);
  expect(ids).toHaveLength(count);
  expect(ids.slice(0, 25)).toEqual(body.userDetails.map(({ userId }: { userId: number }) => userId));
});
