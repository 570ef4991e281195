import { parseHtml } from '@/components/HtmlText/parseHtml';

import { type RichTextBlocks, richTextToHtml } from './richTextToHtml';

const item = (type: 'ordered' | 'unordered', text: string, depth = 0) => ({
  type: `${type}-list-item`,
  text,
  depth,
});

test.each<[string, RichTextBlocks, string]>([
  ['an empty document', {}, ''],
  [
    'lines, with the empty one',
    { blocks: [{ text: 'a' }, { text: '' }, { text: 'b' }] },
    '<p>a<br><br>b</p>',
  ],
  [
    'a list within a list goes on counting',
    { blocks: [item('ordered', 'a'), item('unordered', 'b', 1), item('ordered', 'c'), { text: 'd' }] },
    '<ol><li>a</li><ul><li>b</li></ul><li>c</li></ol><p>d</p>',
  ],
  [
    'styles overlap, and an emoji is one letter',
    {
      blocks: [
        {
          text: '🔥abc',
          inlineStyleRanges: [
            { offset: 1, length: 2, style: 'BOLD' },
            { offset: 2, length: 9, style: 'ITALIC' },
          ],
        },
      ],
    },
    '<p>🔥<b>a</b><i><b>b</b></i><i>c</i></p>',
  ],
  [
    'a picture',
    {
      blocks: [{ type: 'atomic', text: ' ', entityRanges: [{ offset: 0, length: 1, key: 0 }] }],
      entityMap: { 0: { type: 'IMAGE', data: { src: 'https://acme.example/a.png' } } },
    },
    '<p><img src="https://acme.example/a.png" alt=""></p>',
  ],
])('%s', (_name, content, html) => expect(richTextToHtml(content)).toBe(html));

test("a learner's tags stay words, and a script is no link", () => {
  const text = '<img src="https://spy.example/a.png"> &amp;';
  const html = richTextToHtml({
    blocks: [{ text, entityRanges: [{ offset: 0, length: 99, key: 0 }] }],
    entityMap: { 0: { type: 'LINK', data: { url: 'javascript:alert(1)"><hr>' } } },
  });
  expect(parseHtml(html)).toEqual([{ kind: 'text', runs: [{ text }] }]);
});

test('bold paragraphs leave a list as it is', () => {
  const blocks = [{ text: 'a' }, item('unordered', 'b')];
  expect(richTextToHtml({ blocks }, true)).toBe('<p><b>a</b></p><ul><li>b</li></ul>');
});
