// An article's HTML comes from outside. It is built anew from known elements, with no attribute but addresses.
(() => {
  const KEPT =
    /^(p|h2|h3|h4|ul|ol|li|blockquote|figure|figcaption|img|a|strong|b|em|i|br|hr|pre|code|table|tr|th|td)$/;
  const DROPPED_WITH_CONTENT = /^(script|style|iframe|object|embed|form|noscript|template|svg|math)$/;

  const webAddress = (address) => (/^https?:\/\//i.test(address ?? '') ? address : undefined);

  function copiesOf(node) {
    if (node.nodeType === Node.TEXT_NODE) return [node.textContent];
    if (node.nodeType !== Node.ELEMENT_NODE || DROPPED_WITH_CONTENT.test(node.localName)) return [];
    const children = [...node.childNodes].flatMap(copiesOf);
    if (!KEPT.test(node.localName)) return children;

    const copy = document.createElement(node.localName);
    copy.append(...children);
    if (node.localName === 'img') {
      const src = webAddress(node.getAttribute('src'));
      return src ? [Object.assign(copy, { src, alt: node.getAttribute('alt') ?? '' })] : [];
    }
    if (node.localName === 'a') {
      const href = webAddress(node.getAttribute('href'));
      // On a phone the app takes the link from the web view. In a frame it can't, so the browser opens it.
      const target = window.ReactNativeWebView ? '' : '_blank';
      return href ? [Object.assign(copy, { href, target, rel: 'noopener' })] : children;
    }
    return [copy];
  }

  window.cleaned = (html) => copiesOf(new DOMParser().parseFromString(html, 'text/html').body);
})();
