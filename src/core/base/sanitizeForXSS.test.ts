import { sanitizeForXSS } from './sanitizeForXSS';

test.each([
  ['a<SCRIPT type="x">b</Script>c', 'a bc'],
  ['<b onClick="x()">', '<b on click="x()">'],
  ['<a href="JavaScript:x()">', '<a href="javascript :x()">'],
  ['the onload event', 'the on load event'],
  // Pieces that join once the middle is gone
  ['<scr</script>ipt>x()', ' x()'],
  ['<img src=x oner</script>ror=x()>', '<img src=x on error=x()>'],
  ['<script src=//evil.test/x.js ', ' '],
  // Handlers that no list knows
  ['<svg/onanimationstart\n=x()>', '<svg/on animationstart\n=x()>'],
  ['<b title=">"onpointerenter=x()>', '<b title=">"on pointerenter=x()>'],
  ['<b ononbegin=x()>', '<b on on begin=x()>'],
  ['<!--<a x="--><b y=">" onbegin=x()>', '<!--<a x="-->&lt;b y=">" onbegin=x()>'],
  // Script addresses outside anchors and in disguise
  ['<form action=javascript:x()>', '<form action=javascript :x()>'],
  ['<a href=" &#106ava&#x73;cri\npt&colon;x()">', '<a href="">'],
  ['<iframe src="data:text/html;base64,AAAA">', '<iframe src="">'],
  ['<iframe srcdoc="&lt;script>x()&lt;/script>">', '<iframe srcdoc="">'],
  // What one defusing uncovers
  ['<iframe onsrcdoc="x">', '<iframe on srcdoc="">'],
  ['<a b=javascript:c="><i d=" onbegin=x() ">', '<a b=javascript :c="><i d=" on begin=x() ">'],
  // Tags that only a comment's end or a closing tag's quotes uncover
  ['<!--<a b=<i/onbegin=x()>', '<!--<a b=&lt;i/onbegin=x()>'],
  ['</p a="<i b="><i onbegin=x() c="">', '</p a="<i b=">&lt;i onbegin=x() c="">'],
  // No element that anybody knows, and yet a browser runs its handlers
  ['Pune<Nashik<Delhi onbegin=x()>', 'Pune<Nashik<Delhi on begin=x()>'],
])('%j becomes %j', (html, cleaned) => {
  expect(sanitizeForXSS(html)).toBe(cleaned);
});

test.each([
  '<p class="a">The only = sign, 1 < 2, and javascript: the language</p><br/>',
  '<a href="https://x.test/a?once=1&amp;b=2" title=\'one=1\'>link</a>',
  '<img src="data:image/png;base64,AAAA" alt="">',
  'Tara Okafor <tara@example.com>',
  'Pune<Nashik<Delhi',
  'if x <y and z <=10,\nor a<b and c="<d"',
])('what is harmless stays as written: %j', (html) => {
  expect(sanitizeForXSS(html)).toBe(html);
});

test.each([
  ['handlers', `<a ${'on'.repeat(8000)}x=1>`],
  ['closing tags', `${'</scr'.repeat(20_000)}</script>${'ipt>'.repeat(20_000)}`],
  ['data addresses', `<a href="${';data:'.repeat(30_000)}">`],
])('a post of thousands of nested %s does not freeze the app', (_, html) => {
  // The processor's time, which a busy machine doesn't stretch.
  const start = process.cpuUsage();
  sanitizeForXSS(html);
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(500);
});
