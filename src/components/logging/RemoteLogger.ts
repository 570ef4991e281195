import { AppConfig } from '@/core/AppConfig';
import { withoutSecrets } from '@/core/base/withoutSecrets';
import { buildSettings } from '@/core/state/buildSettings';

import { defaultParams, platformInfo } from './defaultParams';
import { errorFields, type LoggedError, LogType } from './errorFields';

export { LogType };

export interface LogRecord {
  level?: LogType;
  logSender?: string;
  logText?: string;
  [field: string]: unknown;
}

const logTag = 'TovrinApp';

/** Sends records to the log collector. It never fails, shows nothing and doesn't try again. */
export const RemoteLogger = {
  logTag,
  get allowRemoteLog() {
    return !AppConfig.isDevMode;
  },
  get platformInfo() {
    return platformInfo();
  },
  defaultParams,
  getBundleVersion: () => AppConfig.fetchBundleVersion(),

  /** These two complete when the record is on its way; nobody waits for the collector. */
  logError: (options: LoggedError) => log(() => errorFields(options)),
  logInfo: ({ level = LogType.INFO, ...fields }: LogRecord) => log(() => ({ ...fields, level })),

  /** A record without the default fields. */
  logPush(record: LogRecord) {
    if (RemoteLogger.allowRemoteLog) send(record).catch(drop);
  },
};

async function log(ownFields: () => LogRecord) {
  if (!RemoteLogger.allowRemoteLog) return;
  await defaultParams()
    .then((defaults) => RemoteLogger.logPush({ ...defaults, ...ownFields() }))
    .catch(drop);
}

/** The one way out, so that no record escapes the cleaning. Not an `AjaxCaller`: that adds the user's token. */
async function send(record: LogRecord) {
  const { LOG_COLLECTOR_URL, LOG_TOKEN } = buildSettings;
  if (!LOG_COLLECTOR_URL) return;
  await fetch(`${LOG_COLLECTOR_URL}/${logTag}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${LOG_TOKEN}` },
    body: JSON.stringify(withoutSecrets(record)),
  });
}

/** A failure to log has nowhere to be logged. */
function drop() {}
