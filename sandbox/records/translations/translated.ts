import type { LanguagePack } from '@/language/DefaultLanguagePack';

const COLUMNS = ['fr', 'in-hi', 'ar'];

export type Row<Cell = string> = [french: Cell, hindi: Cell, arabic: Cell];

/** Any part of the English pack, with a row of translations in the place of each text. */
export type Translated<Group = LanguagePack> = {
  [Key in keyof Group]?: Group[Key] extends string ? Row : Translated<Group[Key]>;
};

const columnOf = (table: object, column: number): object =>
  Object.fromEntries(
    Object.entries(table).map(([key, value]) => [
      key,
      Array.isArray(value) ? value[column] : columnOf(value, column),
    ]),
  );

/** A table of rows taken apart: one tree for each language, by its code. */
export const byLanguage = (table: object) =>
  Object.fromEntries(COLUMNS.map((language, column) => [language, columnOf(table, column)]));
