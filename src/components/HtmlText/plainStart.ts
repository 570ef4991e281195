import { textOf } from './htmlBlocks';
import { parseHtml } from './parseHtml';
import { previewOf } from './previewOf';

/** The first lines of some HTML as a plain text, for a place that has room for no more. */
export const plainStart = (html: string | null | undefined, lines: number) =>
  textOf(previewOf(html ?? '', lines, parseHtml).runs);
