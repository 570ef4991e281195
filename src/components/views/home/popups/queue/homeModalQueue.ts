import { AppConfig } from '@/core/AppConfig';

/** The smaller number is shown first. */
const HOME_MODAL_PRIORITY = {
  PUSH_NOTIFICATION: 0,
  LANGUAGE_PICKER: 1,
  APP_SWITCH: 2,
  CLASSROOM_LIVE_PROVIDER: 3,
  BLOCKING: 4,
  /** Has no pop-up and is never settled: it holds back all that follows. */
  LIVE: 5,
  MANDATORY_SURVEY: 6,
  OPTIONAL_SURVEY: 7,
  PENDING_SURVEY: 8,
  LAPSE: 9,
  CONTEST: 10,
  QR_COACHMARK: 11,
};

type HomeModalKind = keyof typeof HOME_MODAL_PRIORITY;

const RUPALER_PRIORITY: typeof HOME_MODAL_PRIORITY = {
  ...HOME_MODAL_PRIORITY,
  LAPSE: 5,
  LIVE: 6,
  MANDATORY_SURVEY: 7,
  OPTIONAL_SURVEY: 8,
  PENDING_SURVEY: 9,
};

interface Queued {
  kind: HomeModalKind;
}

/** The queue holds one entry of a kind, the latest. */
export function withEntry<Entry extends Queued>(queue: Entry[], entry: Entry) {
  const priority = AppConfig.isRupaler() ? RUPALER_PRIORITY : HOME_MODAL_PRIORITY;
  return [...withoutKind(queue, entry.kind), entry].sort((a, b) => priority[a.kind] - priority[b.kind]);
}

export const withoutKind = <Entry extends Queued>(queue: Entry[], kind: HomeModalKind) =>
  queue.filter((entry) => entry.kind !== kind);
