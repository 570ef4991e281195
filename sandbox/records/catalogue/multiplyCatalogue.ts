/*
 * Enlarges the records in place by going round the original modules again and again, giving each
 * copy shifted ids. Nothing is returned: the caller's own arrays grow. With enough modules already
 * there, nothing happens.
 */
import type { Records } from '../makeRecords';

/** The first copy of module 101 is 1101, with the activities 11011 and on. */
const ID_STEP = 1000;

export const originalIdOf = (moduleId: number) => moduleId % ID_STEP;

/** Copies the modules, each with its activities, batches and learners, until there are `total` of them. */
export function multiplyCatalogue(records: Records, total: number) {
  const { modules, activities, batches, enrolments, usages } = records;
  // A separate list taken before the loop, so the copies pushed later are never copied themselves.
  const originals = modules.filter(({ moduleId }) => moduleId < ID_STEP);

  while (modules.length < total) {
    const original = originals[modules.length % originals.length]!;
    // With 40 originals, module number 41 is the first one again in round 1, and number 81 in
    // round 2.
    const round = Math.floor(modules.length / originals.length);
    const moduleId = original.moduleId + round * ID_STEP;
    // Ten times the module's step, as these ids are the module id with one more digit: 1011
    // becomes 11011.
    const moved = (id: number) => id + round * ID_STEP * 10;
    const copiesOf = <Item extends { moduleId: number }>(items: Item[]) =>
      items.filter((item) => item.moduleId === original.moduleId).map((item) => ({ ...item, moduleId }));

    modules.push({
      ...original,
      moduleId,
      name: `${original.name} (${round + 1})`,
      lessonId: original.lessonId && moved(original.lessonId),
      metaInformation: { ...original.metaInformation },
    });
    for (const batch of copiesOf(batches)) batches.push({ ...batch, batchId: moved(batch.batchId) });
    // A learner without a batch keeps undefined instead of getting a number.
    for (const { batchId, ...enrolment } of copiesOf(enrolments))
      enrolments.push({ ...enrolment, batchId: batchId && moved(batchId) });
    for (const activity of copiesOf(activities)) {
      const activityId = moved(activity.activityId);
      activities.push({ ...activity, activityId });
      // The filter gives a finished list, so the loop doesn't meet the usages it adds.
      for (const usage of usages.filter((entry) => entry.activityId === activity.activityId))
        usages.push({ ...usage, activityId, analyticsId: usages.length + 1 });
    }
  }
}
