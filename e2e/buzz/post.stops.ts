import type { Stop } from '../stops/Stop';

/** The post in which these words stand. */
const postWith = (words: string) =>
  ({
    route: 'BuzzView',
    params: ({ buzzPosts }) => ({
      buzzDetails: {
        buzzPostId: buzzPosts.find(({ buzzPostContent }) => buzzPostContent.includes(words))!.buzzPostId,
      },
    }),
  }) satisfies Partial<Stop>;

const post = postWith('Hard water in Baner');

export const stops: Stop[] = [
  { name: 'a post with its comments', ...post, shows: ['Reply', 'Borrowed!', 'Write a comment'] },
  {
    name: 'a new comment after hundreds',
    ...postWith('difficult customer'),
    steps: [{ type: 'I offer tea first.', into: 'Write a comment' }, { press: 'Send' }],
    shows: ['I offer tea first.'],
  },
  {
    name: 'no comments yet',
    ...postWith('mounting brackets'),
    shows: ['No responses yet!', 'Write a comment'],
  },
  { name: 'a reply', ...post, steps: [{ press: 'Reply' }], shows: ['Write a reply'] },
  {
    name: 'a reply under its comment',
    ...post,
    steps: [{ press: 'Reply' }, { type: 'Bring two on Monday.', into: 'Write a reply' }, { press: 'Send' }],
    shows: ['Bring two on Monday.', 'Write a comment'],
  },
  {
    name: 'changing one’s own comment',
    ...post,
    steps: [{ hold: 'Ours has three.' }, { press: 'Edit' }],
    shows: ['Update'],
  },
  { name: 'files for a comment', ...post, steps: [{ press: 'Attachments' }], shows: ['Camera'] },
  { name: 'a voice message', ...post, steps: [{ press: 'Audio' }], shows: ['Cancel'] },
];
