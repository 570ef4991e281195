/** A phone's web view has a channel to the app; in the browser the page lies in a frame. */
window.sendText = (text) => {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, '*');
};

window.tellApp = (message) => window.sendText(JSON.stringify(message));

/** Android's web view delivers to the document, the others to the window; some as an object, some as its text. */
window.hearApp = (listener) => {
  const hear = ({ data }) => listener(typeof data === 'string' ? JSON.parse(data) : data);
  window.addEventListener('message', hear);
  document.addEventListener('message', hear);
};
