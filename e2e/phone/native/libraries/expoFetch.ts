import type { Answer } from '../../device/Network';
import { Emitter } from '../Emitter';
import type { NativeLibrary } from '../NativeLibrary';

export const expoFetch: NativeLibrary = ({ network, engine }) => {
  class NativeResponse extends Emitter {
    answer!: Answer & { url: string };

    get status() {
      return this.answer.status;
    }
    get statusText() {
      return '';
    }
    get url() {
      return this.answer.url;
    }
    get _rawHeaders() {
      return this.answer.headers;
    }
    async text() {
      return Buffer.from(this.answer.bytes).toString();
    }
    async arrayBuffer() {
      return new engine.Uint8Array(this.answer.bytes).buffer;
    }
  }

  class NativeRequest {
    cancel = () => {};

    constructor(private readonly response: NativeResponse) {}

    async start(url: string, { method, headers, redirect }: RequestInit, bytes: Uint8Array | null) {
      const cancelled = new Promise<never>((_, reject) => {
        this.cancel = () => reject(new engine.Error('The request was cancelled.'));
      });
      const body = bytes && Buffer.from(bytes);
      const answer = await Promise.race([
        cancelled,
        network.request(url, { method, headers, redirect, body }),
      ]);
      this.response.answer = { ...answer, url };
    }
  }

  return { expoModules: { ExpoFetchModule: { NativeRequest, NativeResponse } } };
};
