import { connectBroker } from './connectBroker';
import type { ConnectPubSub } from './PubSub';

/** A client of the edition's publish/subscribe service. PubNub is large, and loaded only when it is the one. */
export const connectPubSub: ConnectPubSub = (settings, listener) =>
  settings.brokerUrl
    ? connectBroker(settings, listener)
    : (require('./connectPubNub') as typeof import('./connectPubNub')).connectPubNub(settings, listener);
