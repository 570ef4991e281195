import type { NativeLibrary } from '../NativeLibrary';

type Pairs = Record<string, string> | [string, string][];

interface Query {
  method: string;
  url: string;
  headers: Pairs;
  data: { formData?: { fieldName: string; string?: string; uri?: string; name?: string; type?: string }[] };
}

/** `XMLHttpRequest`, as far as the app uses it: for forms, whose files the native side reads. */
export const reactNativeNetworking: NativeLibrary = (phone) => {
  const running = new Set<number>();
  let lastId = 0;

  async function send(id: number, { method, url, headers, data }: Query) {
    if (!data.formData) return phone.fault('XMLHttpRequest is simulated for forms only: use requestJson');
    const tell = (name: string, ...event: unknown[]) =>
      phone.clock.after(0, () => running.has(id) && phone.emit(name, [id, ...event]));

    running.add(id);
    try {
      const form = new Response(formOf(data.formData));
      const body = Buffer.from(await phone.clock.holdFor(form.arrayBuffer()));
      tell('didSendNetworkData', body.length, body.length);
      const all = [...form.headers, ...new Headers(headers)];
      const answer = await phone.network.request(url, { method, headers: all, body });
      tell('didReceiveNetworkResponse', answer.status, Object.fromEntries(answer.headers), url);
      tell('didReceiveNetworkData', Buffer.from(answer.bytes).toString());
      tell('didCompleteNetworkResponse', '', false);
    } catch (error) {
      tell('didCompleteNetworkResponse', String(error), false);
    }
  }

  function formOf(parts: NonNullable<Query['data']['formData']>) {
    const form = new FormData();
    for (const { fieldName, string, uri = '', name, type } of parts) {
      const file = phone.files.get(uri);
      if (string !== undefined) form.append(fieldName, string);
      else if (!file || file === 'folder') throw new Error(`There is no file ${uri}.`);
      else form.append(fieldName, new Blob([Buffer.from(file)], { type }), name);
    }
    return form;
  }

  const sendRequest = {
    android: (method: string, url: string, id: number, headers: Pairs, data: Query['data']) =>
      void send(id, { method, url, headers, data }),
    ios(query: Query, giveId: (id: number) => void) {
      giveId(++lastId);
      void send(lastId, query);
    },
  }[phone.platform];

  return { modules: { Networking: { sendRequest, abortRequest: (id: number) => running.delete(id) } } };
};
