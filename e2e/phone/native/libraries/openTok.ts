import { createHmac } from 'node:crypto';

import { AV_PROJECT } from '../../../../sandbox/records/liveSessions';
import type { NativeView } from '../../device/NativeView';
import type { NativeLibrary } from '../NativeLibrary';

const CONNECTING_MS = 500;
const ENDING_MS = 100;
const TOKEN_VERSION = 'T1==';

/** In every session the instructor shows herself. A token that the video service would refuse is a fault. */
export const openTok: NativeLibrary = (phone) => {
  const { clock, screen } = phone;
  /** By name alone: whoever joins a session again before the last connection has ended loses the new one with it. */
  const sessions = new Map<string, object>();
  const listeners = new Map<string, Set<(event: object) => void>>();
  const emit = (name: string, event: object) => listeners.get(name)?.forEach((listener) => listener(event));

  const emitter = (name: string) => (listener: (event: object) => void) => {
    const all = listeners.get(name) ?? new Set();
    listeners.set(name, all.add(listener));
    return { remove: () => all.delete(listener) };
  };

  const cameraOf = (sessionId: string) => ({
    sessionId,
    streamId: 'tara-camera',
    name: 'Instructor~~WebCam~~tara',
    hasAudio: true,
    hasVideo: true,
    width: 320,
    height: 320,
    videoType: 'camera',
  });

  const tell = (view: NativeView, type: string, event: object) =>
    clock.after(CONNECTING_MS, () => screen.send(view, type, event));

  return {
    modules: {
      OpentokReactNative: {
        ...Object.fromEntries(
          [
            'SessionConnected',
            'SessionDisconnected',
            'SessionError',
            'StreamCreated',
            'StreamDestroyed',
            'StreamPropertyChanged',
          ]
            .map((name) => `on${name}`)
            .map((name) => [name, emitter(name)]),
        ),
        async connect(sessionId: string, token: string) {
          if (!isSigned(token)) return phone.fault('the video service refuses the token of a live class');
          const connection = {};
          sessions.set(sessionId, connection);
          clock.after(CONNECTING_MS, () => {
            if (sessions.get(sessionId) !== connection) return;
            emit('onSessionConnected', { sessionId, connection: { connectionId: 'own' } });
            emit('onStreamCreated', cameraOf(sessionId));
          });
        },
        async disconnect(sessionId: string) {
          clock.after(ENDING_MS, () => {
            sessions.delete(sessionId);
            emit('onSessionDisconnected', { sessionId });
          });
        },
      },
    },
    views: {
      OTRNSubscriber: {
        onProps(view, before) {
          if (!before) tell(view, 'topSubscriberConnected', { stream: cameraOf(view.props.sessionId) });
        },
      },
      OTRNPublisher: {
        onProps(view, before) {
          if (!before) tell(view, 'topStreamCreated', { streamId: 'own-microphone' });
        },
      },
    },
  };
};

function isSigned(token: string) {
  if (!token.startsWith(TOKEN_VERSION)) return false;
  const text = Buffer.from(token.slice(TOKEN_VERSION.length), 'base64').toString();
  const [, key, signature, claims = ''] = /^partner_id=(\d+)&sig=([\da-f]{40}):(.*)$/s.exec(text) ?? [];
  const { session_id, role } = Object.fromEntries(new URLSearchParams(claims));
  const expected = createHmac('sha1', AV_PROJECT.secret).update(claims).digest('hex');
  return key === AV_PROJECT.key && signature === expected && !!session_id && role === 'publisher';
}
