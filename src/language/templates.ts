import { curateTerms } from './termForms';

export type TemplateValues = Record<string, string | number | null | undefined>;

const PLACEHOLDER = /%\w+%/g;

/** Fills each "%name%". One that `values` doesn't name stays. */
export function getTemplateString(text: string | null | undefined, values: TemplateValues = {}): string {
  return (text ?? '').replace(PLACEHOLDER, (placeholder) => {
    const name = placeholder.replaceAll('%', '');
    return Object.hasOwn(values, name) ? String(values[name] ?? '') : placeholder;
  });
}

/**
 * For texts of the pack with a "%name%", and for the server's own, such as a widget's title, which may
 * hold terms. Placeholders come first, so that a value may itself be a term.
 */
export const stringTemplateParser = (text: string | null | undefined, values?: TemplateValues) =>
  curateTerms(getTemplateString(text, values));
