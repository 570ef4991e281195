import { AppConfig } from '@/core/AppConfig';
import { requestText } from '@/core/http/requestJson';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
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

/** The sandbox's catalogue, multiplied, in the very text that it sends. As in any list, no activities come with it. */
async function longList() {
  const url = AppConfig.getApiUrl('api/sandbox/catalogue');
  await fetch(new URL('/sandbox/orders/multiplyCatalogue', url), { method: 'POST', body: `[${COUNT}]` });
  return requestText(url);
}

function measure(text: string) {
  const start = performance.now();
  const list: LearnerModuleJson[] = JSON.parse(text);
  const parsed = performance.now();
  const modules = list.map((json) => new LearnerModule(json));
  const built = performance.now();
  if (modules.length !== COUNT) throw new Error(`The catalogue has ${modules.length} modules.`);
  return { parsing: parsed - start, building: built - parsed };
}
