import type { JourneyElements } from '@/components/views/journeys/JourneyApi';
import { objectsIn } from '@/core/base/json';
import { ModuleTypes } from '@/models/codes/moduleTypes';

/** One step of a journey that the learner may join. */
export interface JourneyElement {
  name: string;
  moduleType: number;
  imageUrl?: string;
  skillName?: string;
}

/** The steps in their order. What the answer doesn't describe, such as an evaluation, is left out. */
export function orderElements({ artifacts, modules, ojts, learningItems }: JourneyElements) {
  const known = new Map<string, JourneyElement>();
  const add = (
    id: unknown,
    element: Record<'name' | 'imageUrl' | 'skillName', unknown>,
    moduleType: number,
  ) =>
    known.set(String(id), {
      name: String(element.name ?? ''),
      moduleType,
      imageUrl: element.imageUrl ? String(element.imageUrl) : undefined,
      skillName: element.skillName ? String(element.skillName) : undefined,
    });

  // Of equal ids the later kind wins.
  for (const { id, name, title, imageUrl, image_url, skillName } of objectsIn(artifacts))
    add(id, { name: name ?? title, imageUrl: imageUrl ?? image_url, skillName }, ModuleTypes.ARTIFACT);
  for (const { id, name, title, imageUrl, image_url, skillName, moduleType } of objectsIn(modules))
    add(id, { name: name ?? title, imageUrl: imageUrl ?? image_url, skillName }, moduleType ?? 0);
  for (const { ojtId, ojtName, imageUrl, skillName } of objectsIn(ojts))
    add(ojtId, { name: ojtName, imageUrl, skillName }, ModuleTypes.OJT);

  const byPlace = new Map(objectsIn(learningItems).map((item) => [item.orderNo, item.learningItemId]));
  return [...byPlace].sort(([one], [other]) => one - other).flatMap(([, id]) => known.get(String(id)) ?? []);
}
