import type { Reportee } from './useReportees';

export const nameOf = ({ firstName, lastName }: Reportee) => `${firstName ?? ''} ${lastName ?? ''}`.trim();

/** "North, Band 3". The server keeps a field's value under its name, which begins small there. */
export const fieldLine = ({ fields }: Reportee, fieldNames: string[]) =>
  fieldNames.map((name) => fields?.[name.charAt(0).toLowerCase() + name.slice(1)] ?? '').join(', ');
