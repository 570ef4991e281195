/**
 * Tara's side of the sound and picture. Each stream goes to each listener over a connection of its own; both
 * sides find each other on the broker's channel "video.<session>".
 */
window.openRoom = (sessionId, note) => {
  const own = `tara-${Date.now()}`;
  const channel = `video.${sessionId}`;
  const sent = new Map();
  const peers = new Map();
  const say = (signal) => publish(channel, signal);
  const publish = window.openChannel(own, [channel], async (sender, signal) => {
    if (!signal.to || signal.to === own) await handlers[signal.type]?.(signal, sender);
  });

  const describe = ({ streamId, name, media }) => ({
    streamId,
    name,
    hasAudio: media.getAudioTracks().some(({ enabled }) => enabled),
    hasVideo: media.getVideoTracks().some(({ enabled }) => enabled),
  });
  const announce = (entry) => say({ type: 'stream', stream: describe(entry) });

  function connect(to, streamId) {
    const connection = new RTCPeerConnection();
    peers.get(to + streamId)?.connection.close();
    peers.set(to + streamId, { connection, waiting: [] });
    connection.onicecandidate = ({ candidate }) =>
      candidate && say({ type: 'candidate', to, streamId, candidate: candidate.toJSON() });
    return connection;
  }

  async function sendDescription(connection, to, streamId) {
    await connection.setLocalDescription();
    say({ type: 'description', to, streamId, description: connection.localDescription.toJSON() });
  }

  const handlers = {
    whoSends: () => sent.forEach(announce),
    async receive({ streamId }, to) {
      const entry = [...sent.values()].find((each) => each.streamId === streamId);
      if (!entry) return;
      const connection = connect(to, streamId);
      for (const track of entry.media.getTracks()) connection.addTrack(track, entry.media);
      await sendDescription(connection, to, streamId);
    },
    /** A learner speaks. */
    stream({ stream: { streamId, name } }, to) {
      note(`${name} speaks`);
      say({ type: 'receive', to, streamId });
    },
    streamEnded({ streamId }, sender) {
      note('A learner has stopped speaking');
      peers.get(sender + streamId)?.connection.close();
    },
    async description({ streamId, description }, sender) {
      if (description.type === 'offer')
        connect(sender, streamId).ontrack = ({ streams }) =>
          Object.assign(new Audio(), { srcObject: streams[0] }).play();
      const { connection, waiting } = peers.get(sender + streamId);
      await connection.setRemoteDescription(description);
      if (description.type === 'offer') await sendDescription(connection, sender, streamId);
      for (const candidate of waiting.splice(0)) await connection.addIceCandidate(candidate);
    },
    async candidate({ streamId, candidate }, sender) {
      const peer = peers.get(sender + streamId);
      if (peer?.connection.remoteDescription) await peer.connection.addIceCandidate(candidate);
      else peer?.waiting.push(candidate);
    },
  };

  return {
    send(name, media) {
      const entry = { name, media, streamId: media.id };
      sent.set(name, entry);
      announce(entry);
    },
    /** Switches her microphone ("audio") or camera ("video"). */
    change(name, kind) {
      const entry = sent.get(name);
      for (const track of entry?.media.getTracks() ?? [])
        if (track.kind === kind) track.enabled = !track.enabled;
      if (entry) announce(entry);
    },
    stop(name) {
      const entry = sent.get(name);
      sent.delete(name);
      if (entry) say({ type: 'streamEnded', streamId: entry.streamId });
    },
  };
};
