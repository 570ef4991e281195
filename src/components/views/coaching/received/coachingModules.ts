import type { Sent } from '@/models/module/ModuleJson';
import type {
  CoachingModuleDescription,
  CoachingModuleInfo,
  CoachingModuleMapping,
  CoachingRecord,
} from '@/models/people/coachingRecords';

const INFO_FIELDS = [
  'moduleId',
  'name',
  'moduleType',
  'moduleImageUrl',
  'batchInfo',
  'activityCount',
  'completionPercentage',
  'estimatedTime',
  'isEnrolledAlready',
  'isComplete',
] as const satisfies (keyof CoachingModuleInfo)[];

type ModuleInfo = Pick<CoachingModuleInfo, (typeof INFO_FIELDS)[number]> & Sent<{ description: string }>;

/** A module that the coach has chosen, with what the learner sees of it. */
export type CoachedModule = CoachingModuleMapping & { moduleInfo?: ModuleInfo };

export interface CoachingWithModules extends CoachingRecord {
  moduleMapping?: CoachedModule[] | null;
}

const sameModule = (id: unknown) => (other: { moduleId?: unknown }) => String(other.moduleId) === String(id);

/** A module that no longer exists gets an empty description. */
export function withModuleInfo(
  record: CoachingRecord,
  modules: readonly CoachingModuleInfo[],
  descriptions: readonly CoachingModuleDescription[],
): CoachingWithModules {
  const infoOf = ({ moduleId }: CoachingModuleMapping): ModuleInfo => {
    const module = modules.find(sameModule(moduleId));
    return {
      ...(module && Object.fromEntries(INFO_FIELDS.map((name) => [name, module[name]]))),
      description: descriptions.find(sameModule(moduleId))?.description,
    };
  };
  return {
    ...record,
    moduleMapping: record.moduleMapping?.map((mapping) => ({ ...mapping, moduleInfo: infoOf(mapping) })),
  };
}

interface MetricGroup {
  /** None for the modules that the coach added by hand. */
  title?: string | null;
  modules: CoachedModule[];
}

const isNumbered = (metricId: unknown): metricId is number =>
  Number.isInteger(metricId) && Number(metricId) >= 0;

/** By KPI in the order of their numbers, then the others as they come. */
export function groupByMetric(mapping: readonly CoachedModule[]): MetricGroup[] {
  const groups = new Map<unknown, CoachedModule[]>();
  for (const module of mapping) {
    const metricId = module.metricId ?? undefined;
    groups.set(metricId, [...(groups.get(metricId) ?? []), module]);
  }
  const ids = [...groups.keys()];
  const ordered = [...ids.filter(isNumbered).sort((a, b) => a - b), ...ids.filter((id) => !isNumbered(id))];
  return ordered.map((id) => {
    const modules = groups.get(id) ?? [];
    return { title: modules[0]?.metricName, modules };
  });
}
