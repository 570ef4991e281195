import type { Direction } from '@/platform/direction/direction';

/** The size that authors take for ordinary text. */
export const AUTHORS_BASE_PX = 16;

/** All that HTML can do to a stretch of text. */
export interface Marks {
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  strike?: boolean;
  code?: boolean;
  script?: 'sub' | 'super';
  color?: string;
  background?: string;
  /** Of the size of the text around the HTML. */
  scale?: number;
  /** The author's `font-family`, as written. */
  family?: string;
  /** Always an http, https, mailto or tel address. */
  href?: string;
}

export interface SmallPicture {
  url: string;
  alt?: string;
  width: number;
  height: number;
}

export interface Run extends Marks {
  text: string;
  /** Drawn in place of the text, which is one letter that holds its place. */
  picture?: SmallPicture;
}

/** What a paragraph takes over from the elements around it. Left and right are meant as on the screen. */
export interface Layout {
  align?: 'left' | 'right' | 'center' | 'justify';
  direction?: Direction;
  role?: 'heading' | 'preformatted';
}

interface TextBlock extends Layout {
  kind: 'text';
  runs: Run[];
}

export interface PictureBlock extends Layout {
  kind: 'picture';
  url: string;
  alt?: string;
  width?: number;
  height?: number;
  href?: string;
}

export interface ListBlock extends Layout {
  kind: 'list';
  items: { marker: string; blocks: Block[] }[];
}

export interface Cell {
  blocks: Block[];
  /** The first column that it covers, and how many. */
  column: number;
  span: number;
  isHeader?: boolean;
  /** The lower part of a cell that began in a row above. */
  continues?: boolean;
}

/** Every row covers all the columns. */
export interface TableBlock extends Layout {
  kind: 'table';
  columns: number;
  rows: Cell[][];
}

/** HTML after cleaning: nothing but these is ever drawn. */
export type Block =
  | TextBlock
  | PictureBlock
  | ListBlock
  | TableBlock
  | (Layout & ({ kind: 'quote'; blocks: Block[] } | { kind: 'frame'; url: string } | { kind: 'rule' }));

export const textOf = (runs: Run[]) => runs.map((run) => run.text).join('');
