/*
 * Makes the starting posts of the feed from short rows of author, age in days and text.
 */
import { inDays } from './dates';
import { UserIds } from './users';

const { asha, mateo, tara, kenji } = UserIds;

/**
 * Keep the rows newest first by hand, because nothing sorts them later. Ids fall with the
 * position, from 305 for the first row to 301 for the last, so a newer post has the higher id.
 */
const written: [userId: number, daysAgo: number, text: string][] = [
  [tara, 0.3, 'Safety week is here. Ten minutes a day, and a new topic every morning.'],
  [asha, 1, 'Hard water in Baner again. Show the customer the old filter: it explains itself.'],
  [kenji, 3, 'A ladder stand-off costs less than one gutter. Ask the depot for yours.'],
  [mateo, 5, 'First-time fix is at 91% this month, our best so far. Thank you, West!'],
  [asha, 9, 'Loved today’s Service Stories. I am borrowing the call-ahead trick.'],
];

/** The feed, newest first. */
export const makeBuzzPosts = () =>
  written.map(([userId, daysAgo, text], index) => ({
    buzzPostId: 300 + written.length - index,
    userId,
    text,
    createdOn: inDays(-daysAgo),
  }));
