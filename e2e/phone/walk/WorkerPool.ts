import { fork, type ChildProcess } from 'node:child_process';

import type { Outcome, Visit } from './Visit';

/** Real time. Only an endless loop takes so long. */
const LONGEST_VISIT_MS = 120_000;

/** A process grows with every start of the app. */
const VISITS_PER_WORKER = 100;

/** Every phone's code is new to the engine, and gone before optimising it pays: a third of the time and half of the memory. */
const ENGINE_OPTIONS = ['--no-opt'];

const failure = (fault: string): Outcome => ({
  faults: [fault],
  shown: '',
  isSignedIn: false,
  requests: [],
  filledSlots: [],
  usedSlots: [],
});

const newWorker = () =>
  fork('e2e/phone/walk/worker.ts', { execArgv: [...process.execArgv, ...ENGINE_OPTIONS] });

/** Makes visits side by side. One that hangs or ends its process spoils no other. */
export class WorkerPool {
  private readonly idle: ChildProcess[] = [];
  private readonly visitCounts = new Map<ChildProcess, number>();
  private readonly waiting: (() => void)[] = [];

  constructor(private places: number) {}

  async run(visit: Visit): Promise<Outcome> {
    if (this.places > 0) this.places--;
    else await new Promise<void>((resolve) => this.waiting.push(resolve));

    const outcome = await this.ask(this.idle.pop() ?? newWorker(), visit);
    const next = this.waiting.shift();
    if (next) next();
    else this.places++;
    return outcome;
  }

  close() {
    for (const worker of this.idle) worker.disconnect();
  }

  private release(worker: ChildProcess) {
    const count = (this.visitCounts.get(worker) ?? 0) + 1;
    this.visitCounts.set(worker, count);
    if (count < VISITS_PER_WORKER) this.idle.push(worker);
    else worker.disconnect();
  }

  private ask(worker: ChildProcess, visit: Visit) {
    return new Promise<Outcome>((resolve) => {
      const limit = setTimeout(() => worker.kill('SIGKILL'), LONGEST_VISIT_MS);
      const onExit = () => {
        clearTimeout(limit);
        resolve(
          failure(worker.killed ? 'the app hangs in an endless loop' : 'the simulated phone has crashed'),
        );
      };
      worker.once('exit', onExit).once('message', (outcome: Outcome) => {
        clearTimeout(limit);
        this.release(worker.off('exit', onExit));
        resolve(outcome);
      });
      worker.send(visit);
    });
  }
}
