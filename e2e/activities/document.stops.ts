/*
 * Describes states of the document player as data. A stop takes its route and params from
 * reading() and adds what leads to its state: steps, or an arrange function that alters the
 * sandbox. Params is a function, so the activity is looked up in the records it is handed, not
 * when the module loads.
 */
import { playerParams } from './playerParams';
import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Records } from '../../sandbox/records/makeRecords';
import { usageOf } from '../../sandbox/records/usages';
import { findUser } from '../../sandbox/records/users';
import type { Stop } from '../stops/Stop';

const reading = (activityId: number): Pick<Stop, 'route' | 'params'> => ({
  route: 'RevampActivityView',
  params: (records: Records) => playerParams(records, activityId),
});

/** Module 141's second document, whose second page is five times as high as wide. */
const TALL = 1412;

/**
 * Leaves a visit with 0 for page one and 9000 for page two, after which the stop expects 2/2
 * without a step. Activity 1412 and the user have to exist in the records, since both lookups are
 * asserted non-null.
 */
function leftAtTheTallPage({ records }: Sandbox) {
  const activity = records.activities.find(({ activityId }) => activityId === TALL)!;
  usageOf(records, findUser(records.users, 'asha')!, activity).visits = ['[0,9000]'];
}

export const stops: Stop[] = [
  { name: 'a document', ...reading(1191), shows: ['1/6'] },
  { name: 'its last page', ...reading(1191), steps: [{ toCard: 6 }], shows: ['6/6'] },
  { name: 'slides', ...reading(1411), shows: ['1/3'] },
  { name: 'two hundred pages', ...reading(1413), shows: ['1/200'] },
  { name: 'a single page', ...reading(1011), shows: ['zoomed'] },
  { name: 'back at a tall page', ...reading(TALL), arrange: leftAtTheTallPage, shows: ['2/2'] },
  {
    name: "a page that doesn't come",
    ...reading(1191),
    arrange: ({ orders }) => orders.fail('documents/1191/page-1.png', 404, { times: Infinity }),
    shows: ['1/6'],
  },
  { name: 'the download sheet', ...reading(1011), steps: [{ press: 'More Options' }], shows: ['Download'] },
];
