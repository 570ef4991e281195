import { readFileSync } from 'node:fs';

import { elsewhere } from '../records/addresses';
import type { Artifact } from '../records/artifacts';
import { OWN_ADDRESS } from '../server/ownAddress';

const inline = (text: string) =>
  text
    .replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>')
    .replace(/\[(.+?)\]\(elsewhere\)/g, (_, title: string) => `<a href="${elsewhere(title)}">${title}</a>`);

const items = (block: string) => inline(block).replace(/^(?:-|\d\.) (.*)$/gm, '<li>$1</li>');

function htmlOf(block: string) {
  const [, caption, path] = /^!\[(.*)\]\((.*)\)$/.exec(block) ?? [];
  if (path)
    return `<figure><img src="${OWN_ADDRESS}${path}" alt=""><figcaption>${caption}</figcaption></figure>`;
  if (block.startsWith('## ')) return `<h2>${block.slice(3)}</h2>`;
  if (block.startsWith('> ')) return `<blockquote>${inline(block.slice(2))}</blockquote>`;
  if (block.startsWith('- ')) return `<ul>${items(block)}</ul>`;
  if (block.startsWith('1. ')) return `<ol>${items(block)}</ol>`;
  return `<p>${inline(block)}</p>`;
}

/** An article's text or a podcast's notes, as HTML. They stand in articles.md under their titles. */
export function articleOf({ title, content_raw }: Artifact) {
  if (content_raw !== undefined) return content_raw;
  const sections = readFileSync('sandbox/artifacts/articles.md', 'utf8').split(/^# /m);
  const section = sections.find((each) => each.startsWith(`${title}\n`));
  return section?.trim().split('\n\n').slice(1).map(htmlOf).join('');
}
