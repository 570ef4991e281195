import { withoutSecrets } from '@/core/base/withoutSecrets';

export const LogType = { ERROR: 'ERROR', DEBUG: 'DEBUG', INFO: 'INFO' } as const;
export type LogType = (typeof LogType)[keyof typeof LogType];

export interface LoggedError {
  error: unknown;
  componentName: string;
  logType?: LogType;
  /** In place of the error's own text. */
  errorMsg?: string;
  routeName?: string;
  params?: Record<string, unknown>;
  /** Of an error caught while drawing: the enclosing components, innermost first. */
  componentStack?: string | null;
}

/** What an error record adds to the default fields. */
export function errorFields({
  error,
  componentName,
  logType = LogType.ERROR,
  errorMsg,
  routeName = '',
  params = {},
  componentStack,
}: LoggedError) {
  const isError = logType === LogType.ERROR;
  const place = isError ? firstLine(componentStack ?? '') : `in ${componentName} at ${routeName}`;
  const ownStack = error instanceof Error ? error.stack : undefined;

  return {
    level: logType,
    logSender: componentName,
    exception: {
      exceptionMessage: errorMsg || textOf(error),
      // The collector's searches rely on this spelling.
      exceptionType: `Error Occured ${place}`,
      stacktrace: (isError && componentStack) || ownStack,
    },
    additionalInfo: { eventName: asJson(params) },
  };
}

const firstLine = (text: string) => text.trim().split(/\s*\n/)[0];

/** Anything can be thrown, and a plain record would read "[object Object]". */
const textOf = (error: unknown) =>
  typeof error === 'object' && !(error instanceof Error) ? asJson(error) : String(error);

/** The cleaning also cuts circular references, on which `stringify` would throw. */
const asJson = (value: unknown) => JSON.stringify(withoutSecrets(value));
