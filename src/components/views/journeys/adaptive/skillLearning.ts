import type { NextLearning } from '@/components/views/journeys/JourneyApi';
import { objectsIn } from '@/core/base/json';
import { Artifact } from '@/models/artifact/Artifact';
import { LearnerModule } from '@/models/module/LearnerModule';

/** The artifacts and modules that these entries name, in their order. */
export function resolveLearning(entries: NextLearning['recommendations'], answer: NextLearning) {
  const artifacts = new Map(objectsIn(answer.artifacts).map((record) => [record.id, record]));
  const modules = new Map(objectsIn(answer.modules).map((record) => [String(record.moduleId), record]));
  return objectsIn(entries).flatMap(({ id }) => {
    const artifact = artifacts.get(String(id));
    if (artifact) return new Artifact(artifact);
    const module = modules.get(String(id));
    return module ? new LearnerModule(module) : [];
  });
}

export type Learning = ReturnType<typeof resolveLearning>[number];
