/**
 * Interactive content talks to the app that shows it or, opened outside, over the broker's channel that its
 * address names. Resolves with the function that sends.
 */
window.openContentChannel = (listener) =>
  new Promise((resolve) => {
    const query = new URLSearchParams(location.search);
    if (query.get('isPubnub') !== 'true') {
      window.hearWebView(listener);
      // As the wrapper of real packages does.
      resolve((message) => window.sendText(encodeURIComponent(encodeURIComponent(JSON.stringify(message)))));
      return;
    }

    const channel = query.get('channelName');
    const uuid = `content-${Date.now()}`;
    const socket = new WebSocket(`${location.origin.replace('http', 'ws')}/presence?uuid=${uuid}`);
    const send = (frame) => socket.send(JSON.stringify(frame));
    socket.onmessage = ({ data }) => {
      const { type, publisher, message } = JSON.parse(data);
      if (type === 'message' && publisher !== uuid) listener(JSON.parse(message));
    };
    socket.onopen = () => {
      send({ type: 'subscribe', channels: [channel] });
      resolve((message) => send({ type: 'publish', channel, message: JSON.stringify(message) }));
    };
  });
