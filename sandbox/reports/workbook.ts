/*
 * Writes a minimal Excel file by hand: a zip of five XML parts, with one worksheet and no styles
 * or shared strings. The parts find each other by path and relationship id, so a renamed part has
 * to be changed in the content types and in the relation that targets it.
 */
import { zipped } from '../server/zipped';

export interface Sheet {
  name: string;
  /** Two cells each: a name and its text. */
  summary: Record<string, string>;
  headings: string[];
  rows: (string | number | null | undefined)[][];
}

/**
 * The ampersand has to be replaced before the others, or the "&lt;" made from "<" would turn into
 * "&amp;lt;".
 */
const escaped = (text: string) =>
  text
    // Characters that XML can't hold.
    .replace(/[\x00-\x08\x0b\x0c\x0e-\x1f]/g, '')
    .replace(/&/g, '&amp;')
    .replace(/</g, '&lt;')
    .replace(/"/g, '&quot;');

const XML = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>';
const PACKAGE = 'http://schemas.openxmlformats.org/package/2006';
const DOCUMENT = 'http://schemas.openxmlformats.org/officeDocument/2006/relationships';
const SHEETS = 'http://schemas.openxmlformats.org/spreadsheetml/2006/main';
const TYPES = 'application/vnd.openxmlformats-officedocument.spreadsheetml';

/**
 * Numbers stay numbers, so Excel can calculate with them. Null and undefined become empty text
 * cells instead of being left out: cells carry no reference, so a gap would shift the rest of the
 * row to the left.
 */
const cell = (value: string | number | null | undefined) =>
  typeof value === 'number'
    ? `<c><v>${value}</v></c>`
    : `<c t="inlineStr"><is><t xml:space="preserve">${escaped(value ?? '')}</t></is></c>`;

/**
 * The id is fixed, as each of these files holds a single relationship. The workbook's sheet refers
 * to it as rId1.
 */
const relation = (type: string, target: string) =>
  `${XML}<Relationships xmlns="${PACKAGE}/relationships"><Relationship Id="rId1" Type="${DOCUMENT}/${type}" Target="${target}"/></Relationships>`;

/** What Excel refuses in a sheet's name, and where it stops reading one. */
const sheetName = (name: string) => name.replace(/[\\/?*[\]:]/g, ' ').slice(0, 31) || 'Sheet1';

/** An Excel workbook of one sheet: the summary, an empty line, then the table. */
export function workbook({ name, summary, headings, rows }: Sheet) {
  // The empty array becomes a row without cells, which separates summary and table.
  const lines = [...Object.entries(summary), [], headings, ...rows];
  return zipped({
    '[Content_Types].xml': `${XML}<Types xmlns="${PACKAGE}/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/xl/workbook.xml" ContentType="${TYPES}.sheet.main+xml"/><Override PartName="/xl/worksheets/sheet1.xml" ContentType="${TYPES}.worksheet+xml"/></Types>`,
    '_rels/.rels': relation('officeDocument', 'xl/workbook.xml'),
    'xl/workbook.xml': `${XML}<workbook xmlns="${SHEETS}" xmlns:r="${DOCUMENT}"><sheets><sheet name="${escaped(sheetName(name))}" sheetId="1" r:id="rId1"/></sheets></workbook>`,
    'xl/_rels/workbook.xml.rels': relation('worksheet', 'worksheets/sheet1.xml'),
    'xl/worksheets/sheet1.xml': `${XML}<worksheet xmlns="${SHEETS}"><sheetData>${lines
      .map((line) => `<row>${line.map(cell).join('')}</row>`)
      .join('')}</sheetData></worksheet>`,
  });
}
