import { type TurboModule, TurboModuleRegistry } from 'react-native';

import type { LiveStream, LiveVideoEvent } from './LiveVideoProps';

type Emitter<Event> = (listener: (event: Event) => void) => { remove(): void };

interface NativeSession extends TurboModule {
  onSessionConnected: Emitter<{ sessionId: string }>;
  onSessionDisconnected: Emitter<{ sessionId: string }>;
  onSessionError: Emitter<object>;
  onStreamPropertyChanged: Emitter<{ changedProperty: string; stream: LiveStream & { sessionId: string } }>;
}

/** The events that the library's own component has handlers for, but never hands on. */
export function watchSession(sessionId: string, report: (event: LiveVideoEvent) => void) {
  const native = TurboModuleRegistry.getEnforcing<NativeSession>('OpentokReactNative');
  let hasConnected = false;
  const subscriptions = [
    native.onSessionConnected((session) => {
      hasConnected ||= session.sessionId === sessionId;
    }),
    native.onSessionDisconnected((session) => {
      // An earlier connection to the same session may end only now.
      if (hasConnected && session.sessionId === sessionId) report({ type: 'disconnected' });
    }),
    native.onSessionError(() => {
      if (!hasConnected) report({ type: 'disconnected' });
    }),
    native.onStreamPropertyChanged(({ changedProperty, stream }) => {
      if (stream.sessionId === sessionId && ['hasAudio', 'hasVideo'].includes(changedProperty))
        report({ type: 'streamChanged', stream });
    }),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}
