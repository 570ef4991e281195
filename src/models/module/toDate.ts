import { type DateValue, moment } from '@/core/base/dates';

/** The server sends a date as text; a record built from another record gets it already parsed. */
export function toDate(value: string | DateValue | null | undefined) {
  if (!value) return undefined;
  return typeof value === 'string' ? moment(value) : value;
}
