import { disturb } from '../disturb';
import type { Storm } from '../Storm';
import { away, DOWN, spoilt } from '../troubles';
import { completionOf, leaveActivity } from './leaveActivity';

const LESSONS = [1411, 1412, 1211, 1152];

export async function readLesson(storm: Storm) {
  const { dice, lab, weather } = storm;
  // Nobody opens again what is called complete.
  const activityId = LESSONS.find((id) => !storm.isTold(completionOf(id)) && weather.canOpen(id));
  if (!activityId) return;
  await storm.open(() => lab.openActivity(activityId));
  if (dice.chance(0.3)) await leaveHalfway(storm, activityId);
  await disturb(storm, 0.3);
  await lab.readCards();
  if (dice.chance(0.1)) storm.trouble(away(activityId, dice.pick(DOWN)));
  await disturb(storm, 0.5);
  await leaveActivity(storm, activityId);
}

/** And comes back to it. */
async function leaveHalfway(storm: Storm, activityId: number) {
  const { dice, lab } = storm;
  if (dice.chance(0.5)) storm.trouble(spoilt(activityId, 'usage'), dice.pick([10_000, Infinity]));
  const { roundTripMs } = lab.line;
  const isCalledAway = dice.chance(0.5);
  // On a slow line the lesson is still closing when a notification leads elsewhere: it stays open beneath.
  if (isCalledAway) lab.line.roundTripMs = 1500;
  await lab.tryPress('Back');
  if (isCalledAway) {
    lab.app.open('MyWalletView');
    await lab.wait(15_000);
    await lab.tryPress('Back');
  }
  lab.line.roundTripMs = roundTripMs;
  if (!lab.hasCards) await storm.open(() => lab.openActivity(activityId));
}
