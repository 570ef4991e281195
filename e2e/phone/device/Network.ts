import type { RunningSandbox } from '../../../sandbox/startSandbox';
import type { Clock } from './Clock';

export interface Answer {
  status: number;
  headers: [string, string][];
  bytes: Uint8Array;
}

export interface Socket {
  /** Resolves when all that either side has sent has arrived. */
  flush(): Promise<unknown>;
  /** Resolves when it is closed. */
  cut(): Promise<unknown>;
}

const json = (status: number, text: string): Promise<Answer> =>
  Promise.resolve({ status, headers: [['content-type', 'application/json']], bytes: Buffer.from(text) });

export const BAD_ANSWERS = {
  '500': () => json(500, '{"message":"The server could not answer."}'),
  broken: () => json(200, '{"cut": ["sho'),
  null: () => json(200, 'null'),
  never: () => new Promise<Answer>(() => {}),
};

export type BadAnswer = keyof typeof BAD_ANSWERS;

/** It has several hosts, and a port of its own for sockets. */
const SANDBOX = /^http:\/\/([\w.]+\.)?(localhost|127\.0\.0\.1):/;
const LOST = 'The connection was lost.';
const NO_ROUTE = 'The sandbox has no answer';

interface LogRecord {
  level?: string;
  logSender?: string;
  exception?: { exceptionMessage?: string };
}

/** The phone's way to the sandbox, without a port. */
export class Network {
  /** How long each request is on its way, there and back. */
  roundTripMs = 0;
  /** Whether a request that goes out now is the stop's own, and not part of the way to it. */
  isAtStop = () => false;
  /** As "GET /api/module/#". */
  readonly requestsAtStop = new Set<string>();
  readonly unknownRequests: string[] = [];
  readonly errorRecords: string[] = [];
  /** Those that the app has opened. */
  readonly sockets = new Set<Socket>();
  /** Whether nothing gets through. */
  isCut = false;
  /** Counts the starts of the app. */
  private run = 0;
  /** What tells the app that a request which is under way is lost. */
  private readonly losses = new Set<() => void>();

  constructor(
    readonly sandbox: RunningSandbox,
    private readonly clock: Clock,
    private readonly badAnswer?: BadAnswer,
  ) {}

  /** For what the phone itself would load, too: a picture, a sound, a video. */
  checkAddress(url: string | undefined) {
    if (url?.startsWith('http:') && !SANDBOX.test(url))
      this.unknownRequests.push(`A released app loads nothing over plain http: ${url}`);
  }

  request(url: string, init: RequestInit = {}): Promise<Answer> {
    this.checkAddress(url);
    if (url.includes('/logs/')) this.readLogRecord(init.body as Buffer);
    else if (this.isAtStop()) {
      this.requestsAtStop.add(`${init.method ?? 'GET'} ${new URL(url).pathname.replace(/\d+/g, '#')}`);
      if (this.badAnswer) return BAD_ANSWERS[this.badAnswer]();
    }
    return this.heard(this.clock.holdFor(this.ask(url, init)));
  }

  /** Takes the line away. */
  async cut() {
    this.isCut = true;
    for (const socket of this.sockets) await socket.cut();
  }

  /** The phone has dropped its connections: the server may have acted, and its answers find nobody. */
  async drop() {
    for (const lose of this.losses) lose();
    for (const socket of this.sockets) await socket.cut();
  }

  /** The app has ended: nobody hears the answers that are on their way to it. */
  hangUp() {
    this.run++;
    for (const socket of this.sockets) void socket.cut();
  }

  protected heard<T>(answer: Promise<T>) {
    const { run } = this;
    const ifHeard =
      <V>(tell: (value: V) => void) =>
      (value: V) =>
        run === this.run && tell(value);
    return new Promise<T>((resolve, reject) => {
      const lose = () => ifHeard(reject)(new Error(LOST));
      this.losses.add(lose);
      const settled = answer.then(ifHeard(resolve), ifHeard(reject));
      void settled.then(() => this.losses.delete(lose));
    });
  }

  private async ask(url: string, init: RequestInit): Promise<Answer> {
    if (this.isCut) throw new Error(LOST);
    if (this.roundTripMs) await this.clock.sleep(this.roundTripMs);
    const response = await this.sandbox.app.request(new URL(url).href, init);
    const bytes = Buffer.from(await response.arrayBuffer());
    if (response.status === 404 && bytes.includes(NO_ROUTE))
      this.unknownRequests.push(JSON.parse(String(bytes)).message);
    if (response.headers.has('Connection-Lost')) throw new Error(LOST);

    const next = response.headers.get('Location');
    if (next && init.redirect !== 'manual') return this.ask(new URL(next, url).href, {});
    return { status: response.status, headers: [...response.headers], bytes };
  }

  private readLogRecord(body: Buffer) {
    const { level, logSender, exception } = JSON.parse(String(body)) as LogRecord;
    if (level === 'ERROR') this.errorRecords.push(`${logSender}: ${exception?.exceptionMessage}`);
  }
}
