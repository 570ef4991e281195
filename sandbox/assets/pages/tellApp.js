/** A phone's web view has a channel to the app; in the browser the page lies in a frame. */
window.sendText = (text) => {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, '*');
};

window.tellApp = (message) => window.sendText(JSON.stringify(message));

/** What the app answers comes as an object. */
window.hearApp = (listener) =>
  window.addEventListener('message', ({ data }) => typeof data === 'object' && listener(data));

/** What it sends through the web view itself comes as JSON text: on Android to the document, elsewhere to the window. */
window.hearWebView = (listener) => {
  const hear = ({ data }) => typeof data === 'string' && listener(JSON.parse(data));
  window.addEventListener('message', hear);
  document.addEventListener('message', hear);
};
