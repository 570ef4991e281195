import type { Page } from '@/components/lists/pages';
import type { PageRequest } from '@/components/lists/usePagedList';
import { AppConfig } from '@/core/AppConfig';
import { type JsonObject, objectsIn, readObject } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { EventTypes } from '@/core/tables/notificationEventTypes';
import type { DeclaredPieces } from '@/navigation/slots';

export type ReporteesEventData = NonNullable<DeclaredPieces['EnrolledReporteesModal']['eventData']>;

export interface Reportee {
  /** The login name. */
  userName: string;
  userFullName: string;
}

/** What a push notification tells of new reportees; nothing when it is of another type. */
export function reporteesEventOf({
  eventType,
  eventData,
  title,
}: JsonObject): ReporteesEventData | undefined {
  if (parseInt(String(eventType), 10) !== EventTypes.VIEW_ENROLLED_REPORTEES) return undefined;
  return { ...readObject(eventData), title: typeof title === 'string' ? title : undefined };
}

/** Those who were placed under the signed-in manager at that time, which goes back as the server wrote it. */
export async function fetchEnrolledReportees(
  mappedOn: string,
  { offset, limit, signal }: PageRequest<Reportee>,
): Promise<Page<Reportee>> {
  const query = `Offset=${offset}&FetchCount=${limit}&MappedOn=${mappedOn}&TimezoneOffsetInMins=${new Date().getTimezoneOffset()}`;
  const url = AppConfig.getApiUrl(`api/users/currentuser/managertypes/1/reportees?${query}`);
  const answer = await requestJson<{ data?: Reportee[]; isTruncated?: boolean } | null>(url, { signal });
  if (!answer) throw new RequestError('unreadable', { status: 200 }, url);
  const items = objectsIn(answer.data);
  return { items, hasMore: !!answer.isTruncated && items.length > 0 };
}
