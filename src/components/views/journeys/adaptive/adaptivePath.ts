import { objectsIn } from '@/core/base/json';
import type { JourneyJson, JourneyLearningItemJson } from '@/models/journey/JourneyJson';
import { JourneyLearningItem } from '@/models/journey/JourneyLearningItem';

/** The learner's items in the service's order. Those that it doesn't list come last. */
export function adaptiveItemsOf({ modules, artifacts, learningItems }: JourneyJson) {
  const records = [...objectsIn(modules), ...objectsIn(artifacts)] as JourneyLearningItemJson[];
  const places = new Map(objectsIn(learningItems).map(({ id }, index) => [String(id), index]));
  const placeOf = ({ moduleId }: JourneyLearningItem) => places.get(String(moduleId)) ?? Infinity;
  return records
    .map((record) => new JourneyLearningItem(record))
    .sort((one, other) => {
      const [first, second] = [placeOf(one), placeOf(other)];
      return first === second ? 0 : first - second;
    });
}
