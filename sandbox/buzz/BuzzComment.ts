/*
 * Builds the comments that the sandbox starts with, from short scripted conversations matched to
 * posts by their words. Each published post is walked through once, its rows and their replies
 * being added depth first to one list shared by all posts. One post is then filled up with stock
 * answers. Ids and times both depend on that order of adding.
 */
import { inDays } from '../records/dates';
import { FORMER_COLLEAGUE, UserIds } from '../records/users';
import { PostStatus, type BuzzPost } from './BuzzPost';

const { asha, mateo, tara, kenji } = UserIds;

export interface BuzzComment {
  commentId: number;
  buzzPostId: number;
  userId: number;
  textComment: string;
  attachmentIds: number[];
  updatedOn: string;
  /** The comment that it answers. */
  replyToCommentId?: number;
}

/**
 * Replies are rows themselves, so a conversation may nest to any depth.
 */
type Row = [userId: number, text: string, replies?: Row[], attachmentIds?: number[]];

/** Below a post with these words. */
const CONVERSATIONS: Record<string, Row[]> = {
  'Safety week is here': [
    [
      kenji,
      'Could we add working alone? It was my question last year too.',
      [
        [tara, 'Good point. Thursday is still free: would you tell your story?'],
        [kenji, 'If I may do it from the van, yes.'],
      ],
    ],
    [asha, 'Ladders on a Monday. You know us.'],
    [2019, 'The poster is too small to read from the loading bay. We have printed ours in A2.'],
  ],
  'Hard water in Baner': [
    [
      2007,
      'Same here. I keep one in the van, in a freezer bag.',
      [
        [asha, 'Borrowed!'],
        [2003, 'Write the date on it. Customers ask.'],
      ],
    ],
    [2038, '410 ppm on Tuesday, behind the temple.', [], [26]],
    [asha, 'Ours has three.'],
  ],
  'First-time fix': [
    [asha, 'The spare parts list did it. Thank you, Kenji!'],
    [2004, '92 next month.'],
    [FORMER_COLLEAGUE, 'Proud to have been a part of it.'],
  ],
  'kept a difficult customer': [
    [
      asha,
      'I asked what went wrong the last time, and wrote it down while she told me.',
      [[2005, 'This goes on the first page. Thank you!']],
    ],
  ],
  'Service Stories': [[mateo, 'Tell us on Monday how it went.']],
};

// What the much discussed post got, again and again in another order.
const ANSWERS = `
I called back when I had said I would.
I took off my shoes.
He was right, and I said so.
I came on a Saturday. Once.
I drew the whole thing on the back of his bill.
Tea first, valve second.
I said “I don’t know yet”, and meant the “yet”.
I showed her the old part and the new one, side by side.
By not talking.
I repeated what he had told me, until he said “exactly”.
I stayed ten minutes longer and tightened the kitchen tap, too.
I gave him the number of my manager before he asked.
We fixed it together. He held the torch.
I admitted that the mistake was ours.
I remembered the name of the dog.
I told her what it would cost if she did nothing: nothing.
I sent a photo of the finished work to her son abroad.
I asked for one more chance.
I wrote a note and left it on the unit.
I listened to the story about the last company. It was long.
I brought the right part. Really, that was all.
I took the complaint as a question.
I laughed with him, not at him.`
  .trim()
  .split('\n');

/**
 * Counts the comments directly below the post; scripted replies come on top.
 */
const MUCH_DISCUSSED = 300;
/**
 * In days, the unit that inDays takes.
 */
const FIVE_MINUTES = 5 / 60 / 24;

/** The oldest first, one every five minutes after their post. */
export function makeBuzzComments(posts: BuzzPost[]) {
  const comments: BuzzComment[] = [];

  for (const { buzzPostId, buzzPostContent, createdOn, status, isMuchDiscussed } of posts) {
    if (status === PostStatus.DRAFT) continue;
    // Days from now, negative for the past. It starts at the post's own time, and add moves it on,
    // so the comments of a post share one clock.
    let time = -daysSince(createdOn);
    const add = ([userId, textComment, replies = [], attachmentIds = []]: Row, replyToCommentId?: number) => {
      // Read before the push, so ids run from 5001 without a gap across all posts.
      const commentId = 5001 + comments.length;
      const updatedOn = inDays((time += FIVE_MINUTES));
      comments.push({
        commentId,
        buzzPostId,
        userId,
        textComment,
        attachmentIds,
        updatedOn,
        replyToCommentId,
      });
      // Replies follow their parent directly and take the next ids and times, before the next row
      // of the conversation gets its turn.
      for (const reply of replies) add(reply, commentId);
    };

    // The first key found in the content wins. Rewording a post so that its key no longer occurs
    // leaves it without its conversation.
    const [, conversation = []] =
      Object.entries(CONVERSATIONS).find(([words]) => buzzPostContent.includes(words)) ?? [];
    for (const row of conversation) add(row);
    // Goes on where the scripted rows end. Steps of 7 through 60 users and of 5 through 23 answers
    // reach all of them before repeating: index 1 gives user 2008 and the sixth answer. At five
    // minutes each, 300 comments take 25 hours, which fits into the 1.5 days since that post.
    for (let index = conversation.length; isMuchDiscussed && index < MUCH_DISCUSSED; index++)
      add([2001 + ((index * 7) % 60), ANSWERS[(index * 5) % ANSWERS.length]!]);
  }
  return comments;
}

const daysSince = (time: string) => (Date.now() - Date.parse(time)) / 86_400_000;
