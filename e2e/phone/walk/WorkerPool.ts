import { fork, type ChildProcess } from 'node:child_process';

import { STORM } from '../storm/seeds';
import { bareOutcome, type Outcome, type Visit } from './Visit';

/** Real time. Only an endless loop takes so long. */
const LONGEST_VISIT_MS = 120_000;

/** A process grows with every start of the app. */
const VISITS_PER_WORKER = 100;

/** In visits: a storm starts the app again and again. */
const sizeOf = ({ group }: Visit) => (group === STORM ? 20 : 1);

/** Every phone's code is new to the engine, and gone before optimising it pays: a third of the time and half of the memory. */
const ENGINE_OPTIONS = ['--no-opt'];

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

  private release(worker: ChildProcess, visit: Visit) {
    const count = (this.visitCounts.get(worker) ?? 0) + sizeOf(visit);
    this.visitCounts.set(worker, count);
    if (count < VISITS_PER_WORKER) this.idle.push(worker);
    else worker.disconnect();
  }

  private ask(worker: ChildProcess, visit: Visit) {
    return new Promise<Outcome>((resolve) => {
      const limit = setTimeout(() => worker.kill('SIGKILL'), LONGEST_VISIT_MS * sizeOf(visit));
      const onExit = () => {
        clearTimeout(limit);
        const fault = worker.killed ? 'the app hangs in an endless loop' : 'the simulated phone has crashed';
        resolve(bareOutcome([fault]));
      };
      worker.once('exit', onExit).once('message', (outcome: Outcome) => {
        clearTimeout(limit);
        this.release(worker.off('exit', onExit), visit);
        resolve(outcome);
      });
      worker.send(visit);
    });
  }
}
