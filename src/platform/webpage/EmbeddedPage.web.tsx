import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';

import type { EmbeddedPageProps } from './EmbeddedPageProps';
import { deliveryScript } from './pageScripts';

// No page may send the app's own window elsewhere.
const RIGHTS =
  'allow-scripts allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox';
const frameStyle = { flex: 1, width: '100%', minHeight: 0, border: 0 };

/** A web page inside the app. It sends with `parent.postMessage`; only trusted origins are heard and written to. */
export function EmbeddedPage(props: EmbeddedPageProps) {
  const { source } = props;
  return 'html' in source ? <HtmlFrame {...props} {...source} /> : <AddressFrame {...props} {...source} />;
}

function AddressFrame({
  ref,
  url,
  origins,
  ...props
}: EmbeddedPageProps & { url: string; origins: readonly string[] }) {
  // Nobody tells where a frame's load has ended: that is where its page first speaks from.
  const landing = useRef<string>(undefined);
  const trusted = () => (landing.current ? [...origins, landing.current] : origins);

  const frame = useFrame((event) => {
    if (props.trustsLanding) landing.current ??= event.origin;
    if (!trusted().includes(event.origin)) return;
    const next = announcedAddress(event.data);
    if (next === undefined) props.onMessage(event.data);
    else if (props.shouldLoad?.(next) !== false) props.onNavigate?.({ url: next, canGoBack: false });
  });

  useImperativeHandle(ref, () => ({
    post(message, form) {
      const json = JSON.stringify(message);
      // The browser delivers it only under the origin that the page has at that moment.
      for (const origin of trusted()) {
        frame.current?.contentWindow?.postMessage(form === 'object' ? JSON.parse(json) : json, origin);
      }
    },
    run() {},
    goBack() {},
  }));

  // A frame reports the browser's error page as loaded, too.
  async function reportLoad() {
    const failure = await failureToReach(url);
    if (!frame.current) return;
    if (failure === undefined) props.onLoad(url);
    else props.onError(failure);
  }

  return (
    <iframe
      ref={frame}
      {...frameProps(props)}
      {...(props.privateMode && { credentialless: 'true' })}
      sandbox={`${RIGHTS} allow-same-origin`}
      src={url}
      onLoad={reportLoad}
    />
  );
}

/** A frame can't be watched, so a page that wants the app to know where it goes says so itself. */
function announcedAddress(data: unknown) {
  try {
    const { type, url } = (typeof data === 'string' ? JSON.parse(data) : data) as Record<string, unknown>;
    return type === 'page-navigation' && typeof url === 'string' ? url : undefined;
  } catch {
    return undefined;
  }
}

/**
 * The page runs without an origin, so that it can't read what the app has stored. So would any site that it
 * goes to. It is therefore known by a channel that it opens first thing, and that ends with it.
 */
function HtmlFrame({ ref, html, script, ...props }: EmbeddedPageProps & { html: string }) {
  const [secret] = useState(() => crypto.getRandomValues(new Uint32Array(4)).join('-'));
  const channel = useRef<MessagePort>(undefined);
  const latest = useRef(props.onMessage);
  useEffect(() => {
    latest.current = props.onMessage;
  });

  const frame = useFrame(({ data, ports }) => {
    if (data !== secret || !ports[0]) return;
    channel.current = ports[0];
    channel.current.onmessage = (event) => latest.current(event.data);
  });
  useEffect(() => () => channel.current?.close(), []);

  const run = (code: string) => channel.current?.postMessage(code);
  useImperativeHandle(ref, () => ({
    run,
    post: (message, form) => run(deliveryScript(message, form, 'window')),
    goBack() {},
  }));

  return (
    <iframe
      ref={frame}
      {...frameProps(props)}
      sandbox={RIGHTS}
      srcDoc={channelScript(secret, script) + html}
      onLoad={() => props.onLoad('')}
    />
  );
}

/** Gives the page what a phone's web view gives it: a channel to the app, and the app's scripts. */
const channelScript = (secret: string, script = '') => `<script>{
  const { port1, port2 } = new MessageChannel();
  const run = eval;
  port1.onmessage = (event) => run(event.data);
  window.ReactNativeWebView = { postMessage: (text) => port1.postMessage(text) };
  addEventListener('load', () => run(${JSON.stringify(script).replaceAll('<', '\\u003c')}));
  parent.postMessage('${secret}', '*', [port2]);
}</script>`;

/** A ref for a frame, whose window messages go to the listener. Those of other frames and windows don't. */
function useFrame(listener: (event: MessageEvent) => void) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent(listener);
  useEffect(() => {
    const listen = (event: MessageEvent) => {
      if (event.source && event.source === frame.current?.contentWindow) hear(event);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);
  return frame;
}

type FrameOptions = Pick<EmbeddedPageProps, 'title' | 'autoplay' | 'cameraAndMicrophone'>;

const frameProps = ({ title, autoplay, cameraAndMicrophone }: FrameOptions) => ({
  title,
  // Each holds for the origin of the frame's address alone.
  allow: ['fullscreen', autoplay && 'autoplay', cameraAndMicrophone && 'camera; microphone']
    .filter(Boolean)
    .join('; '),
  style: frameStyle,
  'data-testid': 'embedded-page',
});

/** Asks without the query, which may hold a token that can be used only once. */
const failureToReach = (url: string) =>
  fetch(url.replace(/[?#].*/s, ''), { method: 'HEAD', mode: 'no-cors', credentials: 'omit' }).then(
    () => undefined,
    (error: Error) => error.message,
  );
