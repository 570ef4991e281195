import { connectPubSub } from '../pubSub/connectPubSub';
import type { LiveStream, LiveVideoEvent } from './LiveVideoProps';

/** What the people in a room tell each other. Each stream travels over a connection of its own to each of them. */
type Signal =
  /** Those who send a stream announce it again. */
  | { type: 'whoSends' }
  /** It has begun, or has changed. */
  | { type: 'stream'; stream: LiveStream }
  | { type: 'streamEnded'; streamId: string }
  | { type: 'receive' | 'stopReceiving'; to: string; streamId: string }
  | { type: 'description'; to: string; streamId: string; description: RTCSessionDescriptionInit }
  | { type: 'candidate'; to: string; streamId: string; candidate: RTCIceCandidateInit };

interface Peer {
  connection: RTCPeerConnection;
  /** Candidates that came before the description. */
  waiting: RTCIceCandidateInit[];
}

export type Room = ReturnType<typeof joinRoom>;

const PRESENCE_TIMEOUT_SECONDS = 60;

/** Live sound and picture from browser to browser. They find each other on a channel of the broker. */
export function joinRoom(brokerUrl: string, sessionId: string, report: (event: LiveVideoEvent) => void) {
  const own = crypto.randomUUID();
  const channel = `video.${sessionId}`;
  const senders = new Map<string, { sender: string; stream: LiveStream }>();
  const peers = new Map<string, Peer>();
  const listeners = new Map<string, (media: MediaStream) => void>();
  let sent: { stream: LiveStream; media: MediaStream } | undefined;

  const settings = { uuid: own, brokerUrl, presenceTimeout: PRESENCE_TIMEOUT_SECONDS };
  const client = connectPubSub(
    { ...settings, subscribeKey: '', publishKey: '' },
    {
      onMessage: ({ publisher, message }) => {
        if (publisher && publisher !== own) void obey(message as Signal, publisher);
      },
      onLeave({ uuid }) {
        senders.forEach(({ sender }, streamId) => sender === uuid && forget(streamId));
        peers.forEach((_, key) => key.startsWith(uuid) && hangUp(key));
      },
    },
  );
  const say = (signal: Signal) => client.publish(channel, signal);
  client.subscribe([channel], { withPresence: true });
  say({ type: 'whoSends' });
  client.hereNow([channel]).then(
    () => report({ type: 'connected' }),
    () => report({ type: 'disconnected' }),
  );

  async function obey(signal: Signal, sender: string) {
    if ('to' in signal && signal.to !== own) return;
    switch (signal.type) {
      case 'whoSends':
        return sent && say({ type: 'stream', stream: sent.stream });
      case 'stream': {
        const { stream } = signal;
        const type = senders.has(stream.streamId) ? 'streamChanged' : 'streamCreated';
        senders.set(stream.streamId, { sender, stream });
        return report({ type, stream });
      }
      case 'streamEnded':
        return forget(signal.streamId);
      case 'receive':
        return sent && call(sender, sent);
      case 'stopReceiving':
        return hangUp(sender + signal.streamId);
      case 'description':
        return answer(signal, sender);
      case 'candidate': {
        const peer = peers.get(sender + signal.streamId);
        if (peer?.connection.remoteDescription) return peer.connection.addIceCandidate(signal.candidate);
        return void peer?.waiting.push(signal.candidate);
      }
    }
  }

  function forget(streamId: string) {
    const known = senders.get(streamId);
    if (!known) return;
    senders.delete(streamId);
    hangUp(known.sender + streamId);
    report({ type: 'streamDestroyed', stream: known.stream });
  }

  function connect(to: string, streamId: string) {
    hangUp(to + streamId);
    const peer: Peer = { connection: new RTCPeerConnection(), waiting: [] };
    peers.set(to + streamId, peer);
    peer.connection.onicecandidate = ({ candidate }) => {
      if (candidate) say({ type: 'candidate', to, streamId, candidate: candidate.toJSON() });
    };
    return peer.connection;
  }

  function hangUp(key: string) {
    peers.get(key)?.connection.close();
    peers.delete(key);
  }

  async function call(to: string, { stream: { streamId }, media }: NonNullable<typeof sent>) {
    const connection = connect(to, streamId);
    media.getTracks().forEach((track) => connection.addTrack(track, media));
    await describe(connection, to, streamId);
  }

  async function describe(connection: RTCPeerConnection, to: string, streamId: string) {
    await connection.setLocalDescription();
    say({ type: 'description', to, streamId, description: connection.localDescription!.toJSON() });
  }

  async function answer({ streamId, description }: Signal & { type: 'description' }, sender: string) {
    if (description.type === 'offer') connect(sender, streamId);
    const peer = peers.get(sender + streamId);
    if (!peer) return;
    const { connection, waiting } = peer;
    connection.ontrack = ({ streams: [media] }) => media && listeners.get(streamId)?.(media);
    await connection.setRemoteDescription(description);
    if (description.type === 'offer') await describe(connection, sender, streamId);
    for (const candidate of waiting.splice(0)) await connection.addIceCandidate(candidate);
  }

  return {
    /** Until the function that this returns is called. */
    receive(streamId: string, onMedia: (media: MediaStream) => void) {
      const to = senders.get(streamId)?.sender;
      if (!to) return () => {};
      listeners.set(streamId, onMedia);
      say({ type: 'receive', to, streamId });
      return () => {
        listeners.delete(streamId);
        hangUp(to + streamId);
        say({ type: 'stopReceiving', to, streamId });
      };
    },
    /** What has come in so far, of all streams. */
    async traffic(kind: 'audio' | 'video') {
      const total = { bytes: 0, packetsLost: 0 };
      for (const { connection } of peers.values())
        for (const entry of (await connection.getStats()).values())
          if (entry.type === 'inbound-rtp' && entry.kind === kind) {
            total.bytes += entry.bytesReceived;
            total.packetsLost += entry.packetsLost;
          }
      return total;
    },
    send(name: string, media: MediaStream) {
      const hasVideo = media.getVideoTracks().length > 0;
      sent = { media, stream: { streamId: media.id, name, hasAudio: true, hasVideo } };
      say({ type: 'stream', stream: sent.stream });
    },
    stopSending() {
      if (!sent) return;
      const { streamId } = sent.stream;
      sent = undefined;
      peers.forEach((_, key) => key.endsWith(streamId) && hangUp(key));
      say({ type: 'streamEnded', streamId });
    },
    leave() {
      peers.forEach((_, key) => hangUp(key));
      client.close();
    },
  };
}
