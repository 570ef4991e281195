import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';

import type { ActivitySubmission } from './LiveClassV1ChannelListener';
import { LiveClassV2ChannelListener } from './LiveClassV2ChannelListener';
import type { LiveSessionConfig, SessionId } from './LiveSessionConfig';
import { hasPresenceService } from './presenceService';

let listener: LiveClassV2ChannelListener | undefined;
let isLiveModuleOpen = false;
/** Aborted by `stop`, so that one user's configuration never reaches the next. */
let requests: AbortController | undefined;
/** The calls of `init` are numbered, so that a late answer doesn't replace a newer one. */
const inits = { asked: 0, answered: 0 };
/** What the `init` under way has asked for. */
let starting: ReturnType<typeof fetchConfiguration> | undefined;

/** Which of the user's live classes are running now. Starts and ends are announced on the event bus. */
export const LiveSessionManager = {
  /** Starts listening for the signed-in user, in place of any earlier listener. Never rejects. */
  async init() {
    const turn = ++inits.asked;
    const configuration = await (starting = fetchConfiguration());
    starting = undefined;
    if (!configuration || turn <= inits.answered) return;
    inits.answered = turn;
    stopListener();
    listen(configuration);
  },

  /**
   * Has the sessions that are already running announced again, after `onAnswer`. Never rejects, but resolves with false
   * where the server didn't answer.
   */
  async refresh(onAnswer: () => void = () => {}): Promise<boolean> {
    // Home asks as it opens, when a session has only just begun: its listener then announces them by itself.
    const { signal } = (requests ??= new AbortController());
    if ((await starting) || signal.aborted) return true;
    const configuration = await fetchConfiguration();
    if (!configuration) return signal.aborted;
    onAnswer();
    // A weak connection may lose the answer to `init`. Where nobody has called that, there are no live classes.
    if (!listener && inits.answered < inits.asked) {
      inits.answered = inits.asked;
      listen(configuration);
    } else {
      void listener?.refreshPondrelSession();
      listener?.refreshV1Session(configuration);
    }
    return true;
  },

  /** For a log-out that has succeeded: nothing is heard or announced until the next `init`. */
  stop() {
    requests?.abort();
    requests = undefined;
    inits.answered = inits.asked;
    stopListener();
  },

  /** For a log-out that may still fail: the listener goes on. */
  clearLiveSessions() {
    if (listener) listener.activeSessions = [];
  },

  getAllActiveSessions: () => [...(listener?.activeSessions ?? [])],

  checkIfCurrentModuleInActiveSessions: (id: SessionId) =>
    !!listener?.activeSessions.some(({ liveSessionId }) => liveSessionId === id),

  sendActivitySubmissionMessageFromLearner(submission: ActivitySubmission) {
    listener?.sendActivitySubmissionMessageFromLearner(submission);
  },

  /** True while a live class is open on screen: no other is offered then. */
  getLiveModuleStatus: () => isLiveModuleOpen,

  setLiveModuleStatus(isOpen: boolean) {
    isLiveModuleOpen = isOpen;
  },
};

function listen(configuration: LiveSessionConfig) {
  // Any other value names a socket server, whose protocol the app doesn't speak.
  if (configuration.apiSocketServerUrl === '' && hasPresenceService())
    listener = new LiveClassV2ChannelListener(configuration, AppConfig.getAppUser()?.dbPointer ?? '');
}

function stopListener() {
  listener?.stop();
  listener = undefined;
}

/** Nothing when the request fails, which the request itself reports, or when `stop` came first. */
async function fetchConfiguration() {
  const { signal } = (requests ??= new AbortController());
  const path = AppConfig.getAppUser()?.isK12Segment()
    ? 'api/user/getLiveSessionConfigForStudent'
    : 'api/module/getLiveModuleConfig';
  const configuration = await requestJson<LiveSessionConfig | null>(AppConfig.getApiUrl(path), {
    signal,
  }).then(
    (answer): LiveSessionConfig => answer ?? {},
    () => undefined,
  );
  return signal.aborted ? undefined : configuration;
}
