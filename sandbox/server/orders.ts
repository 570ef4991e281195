import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { setTimeout as sleep } from 'node:timers/promises';

import { multiplyCatalogue } from '../records/catalogue/multiplyCatalogue';
import { SettingIds } from '../records/settings';
import type { TermName } from '../records/terminology';
import type { UpdateKind } from '../records/updates';
import { userNamed, type User } from '../records/users';
import { SESSION_ENDED } from './access';
import { makeChatOrders } from './chatOrders';
import { makeClassicClassOrders } from './classicClassOrders';
import { makeClassroomOrders } from './classroomOrders';
import { makeFeedOrders } from './feedOrders';
import { makeHomeOrders } from './homeOrders';
import { makeJourneyOrders } from './journeyOrders';
import { makeLeaderboardOrders } from './leaderboardOrders';
import { makeLiveOrders } from './liveOrders';
import { makeModuleOrders } from './moduleOrders';
import { makeQuizOrders } from './quizOrders';
import { makePlayerOrders } from './playerOrders';
import { makeReportOrders } from './reportOrders';
import type { PathMatch } from './requestLog';
import type { SandboxState } from './routeGroup';
import { makeSearchOrders } from './searchOrders';
import { makeSignInOrders } from './signInOrders';
import { makeSkillOrders } from './skillOrders';
import { dropConnection, type StandingOrder } from './standingOrders';

type Json = Record<string, unknown>;

/** An order holds for the next answer only, unless `times` says otherwise (`Infinity`: until `repair`). */
interface Repeat {
  times?: number;
}

interface Failure extends Repeat {
  message?: string;
  errorCode?: number | string;
}

const isGroup = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Groups are merged member by member; anything else is replaced. */
function merged(present: unknown, changes: unknown): unknown {
  if (!isGroup(present) || !isGroup(changes)) return changes;
  const changed = Object.entries(changes).map(([key, value]) => [key, merged(present[key], value)]);
  return { ...present, ...Object.fromEntries(changed) };
}

/** The walk has a clock of its own. */
export const realWait = (milliseconds: number): Promise<void> =>
  sleep(milliseconds, undefined, { ref: false });

/** What a test can tell the sandbox. The app learns of a changed organisation at its next sign-in. */
export function makeOrders(state: SandboxState, wait: typeof realWait) {
  const order = (path: PathMatch, { times = 1 }: Repeat, answer: StandingOrder['answer']) =>
    void state.standingOrders.push({ path, times, answer });

  function fail(path: PathMatch, status: ContentfulStatusCode = 500, failure: Failure = {}) {
    const { message = 'The server could not answer.', errorCode } = failure;
    order(path, failure, async (c) => c.json({ message, errorCode }, status));
  }

  /** Merges into a setting that is a group, replaces any other; `undefined` takes it away. */
  function changeSetting(settingId: number, changes: unknown) {
    const { settings } = state.records.organisation;
    settings[settingId] = merged(settings[settingId], changes);
  }

  const changeEntitlements = (appEntitlements: Json, webEntitlements: Json = {}) =>
    changeSetting(SettingIds.CLIENT_ENTITLEMENTS, { appEntitlements, webEntitlements });

  return {
    fail,
    unauthorized: (path: PathMatch, repeat: Repeat = {}) =>
      fail(path, 401, { message: SESSION_ENDED, ...repeat }),
    delay: (path: PathMatch, milliseconds: number, repeat: Repeat = {}) =>
      order(path, repeat, (_, next) => wait(milliseconds).then(next)),
    /** The next answer waits until the function that this returns is called. */
    hold(path: PathMatch) {
      let release = () => {};
      const released = new Promise<void>((resolve) => (release = resolve));
      order(path, {}, (_, next) => released.then(next));
      return release;
    },
    breakJson: (path: PathMatch, repeat: Repeat = {}) =>
      order(path, repeat, async (c) => c.body('{"cut": ["sho', 200, { 'Content-Type': 'application/json' })),
    dropConnection: (path: PathMatch, repeat: Repeat = {}) =>
      order(path, repeat, async (c) => dropConnection(c)),
    answerWith: (path: PathMatch, body: unknown, repeat: Repeat = {}) =>
      order(path, repeat, async (c) => c.json(body)),
    /** Takes back all of the orders above. */
    repair: () => void state.standingOrders.splice(0),

    /** Every access token is refused from now on; the refresh tokens stay good. */
    expireSessions() {
      for (const session of state.records.sessions)
        if (session.state === 'running') session.state = 'expired';
    },
    /** The refresh tokens too: whoever is signed in must type the password again. */
    endSessions() {
      for (const session of state.records.sessions) session.state = 'loggedOut';
    },

    /** What the app finds at its next check for an over-the-air update. */
    publishUpdate: (kind: UpdateKind, changes: { label?: string; downloadMs?: number } = {}) =>
      void Object.assign(state.records.update, { kind }, changes),

    ...makeSignInOrders(state, changeEntitlements),
    ...makeLiveOrders(state),
    ...makeClassicClassOrders(state),
    ...makeHomeOrders(state, changeSetting),
    ...makeFeedOrders(state),
    ...makeChatOrders(state, changeSetting),
    ...makeModuleOrders(state, changeSetting),
    ...makePlayerOrders(state, changeSetting),
    ...makeQuizOrders(state, changeSetting),
    ...makeSkillOrders(state, changeSetting),
    ...makeSearchOrders(state),
    ...makeClassroomOrders(state, changeSetting),
    ...makeJourneyOrders(state),
    ...makeLeaderboardOrders(state, changeSetting),
    ...makeReportOrders(state),
    /** For long lists and measurements. */
    multiplyCatalogue: (total = 2000) => multiplyCatalogue(state.records, total),

    changeSetting,
    changeEntitlements,
    changeTerm(term: TermName, singular: string, plural: string, language = 'en') {
      const { terminology } = state.records.organisation;
      terminology[language] = { ...terminology[language], [term]: [singular, plural] };
    },
    /** Raises a layer's version, with these texts changed. The app notices when it next loads the language. */
    publishLanguageLayer(layer: 'common' | 'client', language: string, changes: Json = {}) {
      const layers = state.records.languageLayers[layer];
      const { version, texts } = layers[language] ?? { version: 0, texts: {} };
      layers[language] = { version: version + 1, texts: merged(texts, changes) as Json };
    },
    changeUser: (userName: string, changes: Partial<User>) =>
      void Object.assign(userNamed(state.records.users, userName), changes),
    /** Replaces the published file by one that lists these templates under one db pointer. */
    setModularList(allowedApis: string[], dbPointer = state.records.organisation.dbPointer) {
      state.records.modularApis = { [dbPointer]: { allowedApis } };
    },
  };
}
