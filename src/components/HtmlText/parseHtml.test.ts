import { type Block, textOf } from './htmlBlocks';
import { parseHtml } from './parseHtml';
import { previewOf, runsOf } from './previewOf';

/** Paragraphs as their texts, lists and tables as arrays. */
function outline(block: Block): unknown {
  if (block.kind === 'text') return textOf(block.runs);
  if (block.kind === 'list') return block.items.map(({ marker, blocks }) => [marker, ...blocks.map(outline)]);
  if (block.kind === 'quote') return { quote: block.blocks.map(outline) };
  if (block.kind === 'rule') return '---';
  if (block.kind !== 'table') return { [block.kind]: block.url };
  return block.rows.map((cells) => cells.map((cell) => `${cell.column}:${textOf(runsOf(cell.blocks))}`));
}

const firstRun = (html: string) =>
  parseHtml(html).flatMap((block) => (block.kind === 'text' ? block.runs : []))[0];

test.each<[string, string, unknown[]]>([
  ['white space is one space', '<p>\n a <b> b </b>\n c <br> d<br></p>', ['a b c \nd']],
  ['references are read once', 'Tom &amp; Jerry &lt;b&gt; &#39;&eacute;&amp;lt;', ["Tom & Jerry <b> 'é&lt;"]],
  ['empty paragraphs vanish', '<p>a</p><p><br></p><p>&nbsp;</p><ul></ul><p>b</p>', ['a', 'b']],
  ['a block parts the text around it', 'a<b>b<div>c</div>d</b><hr>e', ['ab', 'c', 'd', '---', 'e']],
  ['a listing keeps its spaces', '<pre>\n a\n   b\n</pre>', [' a\n   b']],
  [
    'tags are left open',
    '<p>a<p><b>b<ul><li>c<li>d',
    [
      'a',
      'b',
      [
        ['•', 'c'],
        ['•', 'd'],
      ],
    ],
  ],
  ['unknown tags keep their text', '<o:p>a</o:p><constructor>b</constructor><!-- c -->', ['ab']],
  [
    'code and forms vanish',
    'a<script>x()</script><style>p{}</style><svg><text>x</text></svg><textarea>x</textarea>b',
    ['ab'],
  ],
  [
    'a list counts from its start',
    '<ol start="9"> <li>a</li> <li>b</li> </ol>',
    [
      [
        ['9.', 'a'],
        ['10.', 'b'],
      ],
    ],
  ],
  [
    'a list of letters',
    '<ol type="A"><li>a<li>b</ol>',
    [
      [
        ['A.', 'a'],
        ['B.', 'b'],
      ],
    ],
  ],
  [
    'an inner list beside its item',
    '<ol><li>a</li><ul><li>b</li></ul><li>c</li></ol>',
    [
      [
        ['1.', 'a', [['–', 'b']]],
        ['2.', 'c'],
      ],
    ],
  ],
  [
    'cells keep their columns',
    '<table><caption>T</caption><tr><td rowspan=2>a<td colspan=2>b<tr><td>c<td>d<tr><td>e</table>',
    [
      'T',
      [
        ['0:a', '1:b'],
        ['0:', '1:c', '2:d'],
        ['0:e', '1:'],
      ],
    ],
  ],
  [
    'only pictures and frames from the web load',
    '<img src="//a.example/1.png"><img src="file:///x"><img src=x onerror=x()><iframe src="javascript:x()"></iframe>' +
      '<video><source src="https://a.example/v.mp4"></video>',
    [{ picture: 'https://a.example/1.png' }, { frame: 'https://a.example/v.mp4' }],
  ],
  [
    'what the author has hidden stays hidden',
    'a<p hidden>x</p><span style="DISPLAY: None !important"><b>x</b></span><i style="visibility:hidden">x</i>b' +
      '<table><tr hidden><td>x<tr><td style="display:none">x<td>c</table>',
    ['ab', [['0:c']]],
  ],
  [
    'a small picture stays in its sentence, a large one parts it',
    'Tap <img src="https://a.example/i.png" width=16> or <img src="https://a.example/j.png" style="height: 1.5em"> now' +
      '<img src="https://a.example/1.png" width=600 height=20>b',
    ['Tap \uFFFC or \uFFFC now', { picture: 'https://a.example/1.png' }, 'b'],
  ],
  [
    "a picture that can't be had leaves its description",
    'See <img src="cid:1" alt="the exit">',
    ['See the exit'],
  ],
])('%s', (_, html, blocks) => {
  expect(parseHtml(html).map(outline)).toEqual(blocks);
});

test("a relative picture is looked for on the organisation's server", () => {
  const html =
    '<img src="/media/exit.png" alt="Exit"><img src="media/1.png"><img src="file:///x"><img src="">';
  expect(parseHtml(html, { baseUrl: 'https://acme.test/learn/' })).toMatchObject([
    { url: 'https://acme.test/media/exit.png', alt: 'Exit' },
    { url: 'https://acme.test/learn/media/1.png' },
  ]);
});

test.each([
  ['https://a.example/x?y=1&amp;z=2', 'https://a.example/x?y=1&z=2'],
  [' HTTP://a.example ', 'HTTP://a.example'],
  ['https://learn_hub.example/', 'https://learn_hub.example/'],
  ['https://例え.テスト/講座', 'https://例え.テスト/講座'],
  ['mailto:asha@acme.example', 'mailto:asha@acme.example'],
  ['tel:+4912345', 'tel:+4912345'],
  ['javascript:alert(1)//https://a.example', undefined],
  [' JaVa&#9;Script&colon;alert(1)', undefined],
  ['data:text/html,x', undefined],
  ['intent://scan#Intent;end', undefined],
  ['/relative', undefined],
])('the link %s leads to %s', (written, href) => {
  expect(firstRun(`<a href="${written}"><b>go</b></a>`)).toEqual({ text: 'go', bold: true, href });
});

test.each<[string, object]>([
  ['<p style="COLOR: #008C44 !important"><i>a', { color: '#008c44', italic: true }],
  ['<p style="color: red"><span style="color: inherit; background: url(x)">a', { color: 'red' }],
  ['<span style="color: windowtext; position: fixed; font-size: large">a', {}],
  ['<b style="font-weight: normal">a', { bold: false }],
  ['<span style="font-weight: 700; font-size: 18pt">a', { bold: true, scale: 1.5 }],
  ['<u><span style="text-decoration: line-through">a', { underline: true, strike: true }],
])('the style of %s', (html, marks) => {
  expect(firstRun(html)).toEqual({ text: 'a', ...marks });
});

test.each(['<b>', '<blockquote>', '<ul><li>', '<table><tr><td>'])('endless %s keeps its text', (tags) => {
  expect(textOf(runsOf(parseHtml(`${tags.repeat(5000)}deep<script>x()</script>`)))).toMatch(/^[•– ]*deep$/);
});

describe('a preview', () => {
  const preview = (html: string, parse = parseHtml) => {
    const { runs, hidesSomething } = previewOf(html, 2, parse);
    return [textOf(runs), hidesSomething];
  };

  test.each<[string, string, boolean]>([
    ['<h1>a</h1><p>b.</p>', 'a\nb.', false],
    ['<p>a</p><ol><li>b.<li>c</ol>', 'a\n1. b…', true],
    ['<p>a</p><img src="https://a.example/1.png">', 'a', true],
    ['<table><tr><td>a<td>b</table>', 'a · b', true],
    ['<p></p>', '', false],
  ])('of %s', (html, text, hidesSomething) => {
    expect(preview(html)).toEqual([text, hidesSomething]);
  });

  test('reads only the start of a long text', () => {
    const parse = jest.fn(parseHtml);
    expect(preview('<p>Safety first</p>'.repeat(10_000), parse)).toEqual([
      'Safety first\nSafety first…',
      true,
    ]);
    expect(parse.mock.calls.map(([html]) => html).join('').length).toBeLessThan(5000);
  });

  test('finds the text behind a long preamble', () => {
    expect(preview(`<style>${'p { margin: 0 } '.repeat(2000)}</style><p>a</p>`)).toEqual(['a', false]);
  });

  test('shows the first picture where there is no text', () => {
    expect(previewOf('<p><img src="https://a.example/1.png"></p>', 2, parseHtml)).toMatchObject({
      firstBlock: { kind: 'picture' },
      hidesSomething: false,
    });
  });
});
