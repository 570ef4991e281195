import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';
import { LearnerModule, type LearnerModuleJson } from '@/models/LearnerModule';
import { getAllProviders } from '@/models/partners/getAllProviders';

import type { BenchmarkRow } from '../makeHandles';

const COUNT = 2000;
const ROUNDS = 41;
const PAUSE_MS = 20;

/** Building records, beside parsing the JSON that they are built from. */
export async function run(): Promise<BenchmarkRow[]> {
  await getAllProviders();
  const text = await longList();
  const rounds: ReturnType<typeof measure>[] = [];
  while (rounds.length < ROUNDS) {
    // Lists arrive one at a time, with pauses in which the engine compiles and tidies up.
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    rounds.push(measure(text));
  }
  const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? NaN;
  const row = (name: string, some: typeof rounds) => ({
    name,
    value: median(some.map((round) => round.building)),
    baseline: median(some.map((round) => round.parsing)),
    unit: 'ms',
  });
  return [
    row('2,000 module records built (median)', rounds),
    row('the same, the first time', rounds.slice(0, 1)),
  ];
}

/** The learner's to-do list as the server sends it, repeated with new ids. */
async function longList() {
  const url = AppConfig.getApiUrl('api/module/getPagedToDoList?limit=100&offset=0&sortBy=&searchText=');
  const { pendingModules } = await requestJson<{ pendingModules: LearnerModuleJson[] }>(url);
  if (!pendingModules.length) throw new Error('This needs a learner with something to do.');
  return JSON.stringify(
    Array.from({ length: COUNT }, (_, i) => ({
      ...pendingModules[i % pendingModules.length],
      moduleId: i + 1,
    })),
  );
}

function measure(text: string) {
  const start = performance.now();
  const list: LearnerModuleJson[] = JSON.parse(text);
  const parsed = performance.now();
  const modules = list.map((json) => new LearnerModule(json));
  const built = performance.now();
  if (modules.at(-1)?.moduleId !== COUNT) throw new Error('A record came out changed.');
  return { parsing: parsed - start, building: built - parsed };
}
