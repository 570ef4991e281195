import { withoutSecrets } from '@/core/base/withoutSecrets';
import { EventBus } from '@/core/state/EventBus';
import { TovrinErrorTypes } from '@/core/tables/errorTypes';

import { type Answer, type MethodType, MethodTypes } from './sendRequest';
import { type RequestFailure, type RequestOptions, type ServerRequest, submitRequest } from './submitRequest';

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

/** `submitRequest` for callers that want to be called back. Most want `requestJson`. */
export class AjaxCaller implements ServerRequest {
  static readonly MethodTypes = MethodTypes;

  readonly serviceUrl: string;
  readonly callType: MethodType;
  wantsBytes = false;
  private answer?: Answer;

  constructor(private readonly options: AjaxOptions) {
    if (options.isOfflineEnabled && !options.userName && !options.failSilentlyOffline) {
      throw new Error(
        'userName or failSilentlyOffline needs to be supplied to AjaxCaller when isOfflineEnabled is set true',
      );
    }
    Object.assign(this, options);
    this.serviceUrl = options.serviceUrl;
    this.callType = options.callType ?? MethodTypes.POST;
  }

  /** Resolves when everybody who is to be told has been; rejects only with what a handler throws. */
  async submitRequest(handlers: SubmitOptions = {}): Promise<void> {
    const { successHandler, errorHandler, beforeOfflinePersistence, responseType, scope } = handlers;
    this.wantsBytes = responseType === 'arraybuffer';

    const failure = await submitRequest(this, (responseText, answer) => {
      if (!answer) return this.options.callback?.(responseText);
      this.answer = answer;
      const mayStore = this.options.isOfflineEnabled && beforeOfflinePersistence?.call(scope, responseText);
      this.callBack(answer);
      successHandler?.call(scope, answer.status, responseText);
      return mayStore;
    });
    if (!failure) return;
    const { status, statusText, responseText } = failure;
    this.answer = failure;
    errorHandler?.call(scope, status, statusText, responseText);
    this.options.onFailure?.({ status, statusText, responseText });
  }

  getResponseHeader(name: string): string | null {
    return this.answer?.headers?.get(name) ?? null;
  }

  private callBack({ bytes, responseText }: Answer) {
    const { callback, ignoreCrashReportOnCallback } = this.options;
    try {
      callback?.(bytes ?? responseText);
    } catch (error) {
      if (ignoreCrashReportOnCallback) return;
      const params = withoutSecrets({ serviceUrl: this.serviceUrl, response: responseText });
      EventBus.fire('crashlytics:report', { error, type: TovrinErrorTypes.AJAXCALLER, params });
    }
  }
}
