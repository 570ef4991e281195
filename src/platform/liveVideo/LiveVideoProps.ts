/** A camera, microphone or screen that somebody shows to the others. */
export interface LiveStream {
  streamId: string;
  /** Given by whoever sends it. */
  name: string;
  hasAudio: boolean;
  hasVideo: boolean;
}

export interface Reception {
  withVideo: boolean;
  /** Filling the view, whole within it, or heard only. */
  look: 'cover' | 'contain' | 'unseen';
}

export type LiveVideoEvent =
  | { type: 'connected' }
  /** Or never connected. To try anew, the view is mounted anew. */
  | { type: 'disconnected' }
  | { type: 'streamCreated' | 'streamDestroyed' | 'streamChanged'; stream: LiveStream }
  /** The first of a stream has arrived. */
  | { type: 'receiving' }
  /** The user's own stream has started, or ended. */
  | { type: 'published' | 'unpublished' }
  /** How much has come in so far. */
  | { type: 'traffic'; kind: 'audio' | 'video'; bytes: number; packetsLost: number }
  /** The connection is too weak for a picture, or strong enough again. */
  | { type: 'videoPaused' | 'videoResumed' };

export interface LiveVideoProps {
  apiKey: string;
  sessionId: string;
  token: string;
  /** In the browser, where both sides find each other. Phones have the video service for that. */
  brokerUrl?: string;
  /** By the stream's id. Any other stream is neither heard nor seen. */
  receptions: Record<string, Reception>;
  /** The user's own microphone, and camera, while they are open. */
  published?: { name: string; withVideo: boolean };
  onEvent: (event: LiveVideoEvent) => void;
}
