import { playerParams } from '../activities/playerParams';
import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Records } from '../../sandbox/records/makeRecords';
import type { Step, Stop } from '../stops/Stop';

const WORDS_THAT_CALM = 1023;

/** The deck begins with that card, so that no question holds it on the way. */
const atCard = (
  number: number,
  activityId = WORDS_THAT_CALM,
): Pick<Stop, 'route' | 'params' | 'arrange'> => ({
  route: 'RevampActivityView',
  arrange: ({ orders }) => orders.changeActivity(activityId, { skippedCards: number - 1, volume: 2 }),
  params: (records: Records) => playerParams(records, activityId),
});

/** Nothing but that question, answered on an earlier visit. */
const answered = (number: number, outcome: 'right' | 'wrong' | 'timedOut') => ({
  ...atCard(number),
  arrange({ orders }: Sandbox) {
    orders.changeActivity(WORDS_THAT_CALM, { skippedCards: number - 1, volume: 1 });
    orders.answerCards(WORDS_THAT_CALM, { 1: outcome });
  },
});

const press = (...names: string[]): Step[] => names.map((name) => ({ press: name }));

export const stops: Stop[] = [
  { name: 'a cover', ...atCard(1), shows: ['flashcard-clipped'] },
  { name: 'a list', ...atCard(2), shows: ['bullet'] },
  { name: 'a picture', ...atCard(4), shows: ['flashcardImage'] },
  { name: 'a video', ...atCard(6), shows: ['videoPoster'] },
  { name: 'a sound', ...atCard(8), shows: ['flashcardSound'] },
  { name: "a picture that doesn't come", ...atCard(9), shows: ["When you don't know"] },
  { name: 'white cards on a canvas', ...atCard(2, 1152), shows: ['flashcard-clipped'] },
  { name: 'only a picture', ...atCard(2, 1085), shows: ['flashcardImage'] },
  { name: 'an upright video', ...atCard(13, 1252), shows: ['videoPoster'] },
  {
    name: 'a mandatory question',
    ...atCard(3),
    shows: ['This is a mandatory question. Please answer to move forward'],
  },
  { name: 'several options chosen', ...atCard(7), steps: press('option-A', 'option-B'), shows: ['Submit'] },
  { name: 'pictures as options', ...atCard(7, 1085), steps: press('option-B'), shows: ['Submit'] },
  {
    name: 'past a mandatory question without options',
    ...atCard(8, 1085),
    steps: [{ toCard: 2 }],
    shows: ['In doubt? Tag it out.', 'nextActivity'],
  },
  {
    name: 'a right answer, and its explanation',
    ...atCard(3),
    steps: [...press('That sounds frustrating. Tell me what happened.', 'Submit'), { wait: 4000 }],
    shows: ['Close'],
  },
  {
    name: 'another try',
    ...atCard(5),
    steps: press('Somebody will be in touch.', 'Submit'),
    shows: ['Yes', 'No'],
  },
  { name: 'a wrong answer', ...answered(3, 'wrong'), shows: ['View Explanation'] },
  {
    name: 'a match against the clock',
    ...atCard(11),
    steps: press('source-1', 'destination-B', 'source-2'),
    shows: ['Submit'],
  },
  { name: 'a match with a swap', ...answered(10, 'wrong'), shows: ['Right Answers'] },
  {
    name: 'the right partners',
    ...answered(11, 'timedOut'),
    steps: press('Right Answers'),
    shows: ['Close'],
  },
  { name: 'a good score', ...answered(3, 'right'), steps: [{ toCard: 2 }], shows: ['You scored'] },
  { name: 'a poor score', ...answered(7, 'wrong'), steps: [{ toCard: 2 }], shows: ['You scored'] },
];
