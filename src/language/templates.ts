import { curateTerms } from './termForms';

export type TemplateValues = Record<string, string | number | null | undefined>;

const PLACEHOLDER = /%.+?%/g;

/** Fills each "%name%". One that `values` doesn't name stays: it may be prose, as in "10% to 20%". */
export function getTemplateString(text: string | null | undefined, values: TemplateValues = {}): string {
  return (text ?? '').replace(PLACEHOLDER, (placeholder) => {
    const name = placeholder.replaceAll('%', '');
    return Object.hasOwn(values, name) ? String(values[name] ?? '') : placeholder;
  });
}

/** A pack's text as the user sees it. Placeholders come first, so that a value may itself be a term. */
export const stringTemplateParser = (text: string | null | undefined, values?: TemplateValues) =>
  curateTerms(getTemplateString(text, values));
