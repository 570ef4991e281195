import { withoutSecrets } from '@/core/base/withoutSecrets';
import { persistDataForUser, retrievePersistedDataForUser } from '@/core/offline/storedAnswers';
import { EventBus } from '@/core/state/EventBus';
import { currentDbPointer, session } from '@/core/state/session';
import { TovrinErrorTypes } from '@/core/tables/errorTypes';
import { HTTP_STATUS_CODES } from '@/core/tables/httpStatusCodes';

import { checkLocationIfDue } from './checkLocationIfDue';
import { type Answer, type Header, type MethodType, MethodTypes, sendRequest } from './sendRequest';

export type RequestFailure = Pick<Answer, 'status' | 'statusText' | 'responseText'>;

export interface RequestOptions {
  headers?: Header[];
  /** Sends neither the token nor the user agent. Its 401 says nothing of the session, and stays off the bus. */
  isAnonymous?: boolean;
  /** Keeps the outcome off the bus, except a 401. */
  suppressEvents?: boolean;
  /** For the request that ends the session anyway: its 401 stays off the bus too. */
  endsSession?: boolean;
  /** Stores the answer, and gives the stored one while the app is offline. */
  isOfflineEnabled?: boolean;
  /** Whose stored answers those are. */
  userName?: string;
  /** With `isOfflineEnabled`: offline and with nothing stored, the network is not tried. */
  failSilentlyOffline?: boolean;
  /** Milliseconds after which the request fails with status 0; a minute unless told otherwise. */
  timeout?: number;
  /** An aborted request reports nothing, neither to its caller nor on the bus. */
  signal?: AbortSignal;
}

export interface AjaxOptions extends RequestOptions {
  serviceUrl: string;
  /** POST unless told otherwise. */
  callType?: MethodType;
  parameterString?: string;
  callback?(response: string | ArrayBuffer): void;
  onFailure?(failure: RequestFailure): void;
  ignoreCrashReportOnCallback?: boolean;
}

export interface SubmitOptions {
  successHandler?(status: number, responseText: string): void;
  errorHandler?(status: number, statusText: string, responseText: string): void;
  /** Returning false keeps this answer out of the store. */
  beforeOfflinePersistence?(responseText: string): boolean | void;
  /** With "arraybuffer" the callback gets bytes in place of text. */
  responseType?: 'text' | 'arraybuffer';
  /** The `this` of the three functions above. */
  scope?: unknown;
}

const SUCCESSES: number[] = [HTTP_STATUS_CODES.OK, HTTP_STATUS_CODES.CREATED, HTTP_STATUS_CODES.NO_CONTENT];

/** One request to the organisation's server or one of its services. Most callers want `requestJson`. */
export class AjaxCaller {
  static readonly MethodTypes = MethodTypes;

  readonly serviceUrl: string;
  readonly callType: MethodType;
  private readonly body?: string;
  private readonly userName: string;
  private answer?: Answer;

  constructor(private readonly options: AjaxOptions) {
    const { serviceUrl, callType = MethodTypes.POST, parameterString, userName = '' } = options;
    if (options.isOfflineEnabled && !userName && !options.failSilentlyOffline) {
      throw new Error(
        'userName or failSilentlyOffline needs to be supplied to AjaxCaller when isOfflineEnabled is set true',
      );
    }
    this.serviceUrl = serviceUrl;
    this.callType = callType;
    this.userName = userName;
    // `fetch` refuses a GET or HEAD with a body, even an empty one.
    this.body = callType === 'GET' || callType === 'HEAD' ? undefined : parameterString;
    checkLocationIfDue();
  }

  /** Resolves when everybody who is to be told has been; rejects only with what a handler throws. */
  async submitRequest(handlers: SubmitOptions = {}): Promise<void> {
    const { isOfflineEnabled, failSilentlyOffline, callback, signal } = this.options;
    if (isOfflineEnabled && !session.isOnline) {
      const stored = await retrievePersistedDataForUser(this.userName, this.serviceUrl, this.body).catch(
        () => '',
      );
      if (signal?.aborted) return;
      if (stored) return callback?.(stored);
      if (failSilentlyOffline) return;
    }
    await this.send(handlers);
  }

  getResponseHeader(name: string): string | null {
    return this.answer?.headers?.get(name) ?? null;
  }

  private async send(handlers: SubmitOptions) {
    const { headers, isAnonymous, isOfflineEnabled, timeout, signal } = this.options;
    const organization = currentDbPointer();
    const { accessToken } = session;
    const answer = await sendRequest({
      url: this.serviceUrl,
      method: this.callType,
      body: this.body,
      wantsBytes: handlers.responseType === 'arraybuffer',
      headers,
      isAnonymous,
      timeout,
      signal,
    });
    if (signal?.aborted) return;

    this.answer = answer;
    if (!SUCCESSES.includes(answer.status)) return this.reportFailure(answer, handlers, accessToken);
    // A late answer must not be filed under an organisation that has signed in meanwhile.
    if (isOfflineEnabled && organization === currentDbPointer()) this.store(answer, handlers);
    this.reportSuccess(answer, handlers);
  }

  private store({ responseText }: Answer, { beforeOfflinePersistence, scope }: SubmitOptions) {
    if (beforeOfflinePersistence?.call(scope, responseText) === false) return;
    void persistDataForUser(this.userName, this.serviceUrl, responseText, this.body);
  }

  private reportSuccess({ status, responseText, bytes }: Answer, { successHandler, scope }: SubmitOptions) {
    const { callback, ignoreCrashReportOnCallback, suppressEvents } = this.options;
    try {
      callback?.(bytes ?? responseText);
    } catch (error) {
      if (!ignoreCrashReportOnCallback) {
        const params = withoutSecrets({ serviceUrl: this.serviceUrl, response: responseText });
        EventBus.fire('crashlytics:report', { error, type: TovrinErrorTypes.AJAXCALLER, params });
      }
    }
    successHandler?.call(scope, status, responseText);
    if (!suppressEvents) EventBus.fire('ajax:success', this);
  }

  private reportFailure(
    { status, statusText, responseText }: Answer,
    { errorHandler, scope }: SubmitOptions,
    sentToken: string | undefined,
  ) {
    const { onFailure, suppressEvents, isAnonymous, endsSession } = this.options;
    // A 401 on the bus ends the session: a late one for an earlier token must not end the next user's.
    const isForBus =
      status === HTTP_STATUS_CODES.UNAUTHORIZED
        ? sentToken === session.accessToken && !isAnonymous && !endsSession && !session.isEnding
        : !suppressEvents;
    if (isForBus) EventBus.fire('ajax:failure', status, statusText, responseText);
    errorHandler?.call(scope, status, statusText, responseText);
    onFailure?.({ status, statusText, responseText });
  }
}
