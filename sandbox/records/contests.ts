/*
 * Makes the sample contests, with dates counted from the moment of the call.
 */
import { OWN_ADDRESS } from '../server/ownAddress';
import { inDays } from './dates';

/**
 * The start is a day back, so a contest is already under way when it is announced. The days count
 * from now, not from the start: 6 gives a contest of seven days in all.
 */
const contest = (contestId: number, name: string, description: string, prize: string, days: number) => ({
  contestId,
  name,
  description,
  prize,
  imageUrl: `${OWN_ADDRESS}/img/contest.png`,
  startDate: inDays(-1),
  endDate: inDays(days),
  isPublished: false,
});

/** All are drafts until an order announces them. */
export const makeContests = () => [
  contest(
    61,
    'Safety Week Sprint',
    'Every safety module that you finish this week counts double.',
    'A day off for the top three',
    6,
  ),
  contest(
    62,
    'Clear 500 Quiz Cup',
    'Who knows the new purifier best? Five questions a day.',
    'A Clear 500 for your own kitchen',
    13,
  ),
  contest(
    63,
    'Region Against Region',
    'North, West or South: every point counts for your region.',
    'Dinner for the whole team',
    29,
  ),
];
