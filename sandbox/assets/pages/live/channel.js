/** A page's own way to the broker. Hears all from now on, connected or not yet. Returns the function that publishes. */
window.openChannel = (uuid, channels, onMessage) => {
  const address = `${location.origin.replace('http', 'ws')}/presence?uuid=${encodeURIComponent(uuid)}`;
  const socket = new WebSocket(address);
  const opened = new Promise((resolve) => (socket.onopen = resolve));
  const send = (frame) => opened.then(() => socket.send(JSON.stringify(frame)));
  send({ type: 'subscribe', channels, since: Date.now() });
  socket.onmessage = ({ data }) => {
    const { type, publisher, message } = JSON.parse(data);
    if (type === 'message' && publisher !== uuid) onMessage(publisher, message);
  };
  return (channel, message) => send({ type: 'publish', channel, message });
};
