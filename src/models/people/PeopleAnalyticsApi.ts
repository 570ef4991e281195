import { AppConfig } from '@/core/AppConfig';
import { isObject, objectsIn } from '@/core/base/json';
import { type JsonRequestOptions, RequestError, requestJson } from '@/core/http/requestJson';
import { requestList } from '@/core/http/requestList';
import type { Sent } from '@/models/module/ModuleJson';

import type { UserDefinedField } from './userDefinedFields';

/** Whom a report covers. Everyone includes the reportees of reportees. */
export const PeopleReporteeType = { DIRECT: 1, EVERYONE: 2 } as const;
export type PeopleReporteeType = (typeof PeopleReporteeType)[keyof typeof PeopleReporteeType];

export interface ManagerType {
  managerTypeId: number;
  managerTypeName?: string | null;
}

export type CompletionDetails = Sent<{
  moduleCompletionPercentage: number;
  assesmentPassPercentage: number;
  assesmentAverageScore: number;
  inProgressPercentage: number;
  notStartedPercentage: number;
}>;

export type ParticipationDetails = Sent<{
  registeredUserCount: number;
  activeInLast30DaysUserCount: number;
  neverLoggedInUserCount: number;
  averageParticipationPercentage: number;
}>;

export type ReporteeRow = { userId: number } & Sent<{
  /** Opens this person's own reportees. */
  user_Id: number;
  /** The sign-in name. */
  userName: string;
  userFullName: string;
  managerTypeId: number;
  hasReportees: boolean;
  skillCount: number;
  moduleCount: number;
  participationCount: number;
  completionCount: number;
  assesmentCount: number;
  passCount: number;
  averageScore: number;
}>;

/** All who share one value of a field, such as the region "North". */
export type FieldValueRow = Sent<{
  fieldValue: string;
  listId: number;
  userCount: number;
  skillCount: number;
  moduleCount: number;
  assesmentCount: number;
  participationPercentage: number;
  completionPercentage: number;
  passPercentage: number;
  averageScore: number;
}>;

/** One person and one of their modules. */
export type ReporteeModuleRow = { userId: number } & Sent<{
  user_Id: number;
  userName: string;
  userFullName: string;
  hasReportees: boolean;
  skillCount: number;
  assesmentCount: number;
  averageScore: number;
  completionPercentage: number;
}>;

export type JourneyRow = { journeyId: number } & Sent<{
  journeyName: string;
  journeyDescription: string;
  journeyModuleCount: number;
  userCount: number;
  assessmentCount: number;
  averageScore: number;
  avgCompletionPercentage: number;
  avgParticipationPercentage: number;
}>;

export type JourneyLearnerRow = { userId: number } & Sent<{
  userName: string;
  moduleCount: number;
  // The server spells it so here, and "assessmentCount" in a journey's row.
  assesmentCount: number;
  averageScore: number;
  avgCompletionPercentage: number;
}>;

interface ReportQuery {
  managerTypeId: number;
  managerId: number | undefined;
  reporteeType: PeopleReporteeType;
}

export interface ExcelField {
  fieldDisplayName: string;
  /** The member of a row that the column shows. */
  fieldName: string;
}

export interface ExcelTable {
  excelFields: ExcelField[];
  data: object[];
  summary: Record<string, string>;
  workSheetName: string;
}

const managerId = () => AppConfig.getAppUser()?.userId;

const organisation = (path: string) => AppConfig.getApiUrl(`api/organisationalanalytics/${path}`);

const analytics = (path: string) =>
  AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.ANALYTICS, `api/${path}`);

const post = (body: unknown): JsonRequestOptions => ({ method: 'POST', body });

export const managerTypesUrl = () => organisation('getManagerTypeDefinitions');

export const getManagerTypeDefinitions = () => requestList<ManagerType>(managerTypesUrl());

export async function fetchCompletionDetails(managerTypeId: number, reporteeType: PeopleReporteeType) {
  const url = organisation('getOrganisationReportAggregateCounts');
  const counts = await requestJson(url, post({ managerId: managerId(), managerTypeId, reporteeType }));
  if (!isObject(counts)) throw new RequestError('unreadable', { status: 200 }, url);
  return counts as CompletionDetails;
}

/** A list of one. */
export const getReporteesPartcipationDetails = (managerTypeId: number) =>
  requestList<ParticipationDetails>(
    analytics(
      `analytics/getReporteesPartcipationDetails?managerId=${managerId()}&managerTypeId=${managerTypeId}`,
    ),
  );

export const getOrganisationReportByUser = (query: ReportQuery) =>
  requestList<ReporteeRow>(organisation('getOrganisationReportByUser'), post(query));

export const getOrganisationReportByUDF = (query: ReportQuery & { fieldId: number }) =>
  requestList<FieldValueRow>(organisation('getOrganisationReportByUDF'), post(query));

/** The people behind one row of the report by field; its `listId` is the `fieldValue` here. */
export const getOrganisationReportByUserForUDF = (
  query: ReportQuery & { fieldId: number; fieldValue: number | string | null },
) => requestList<ReporteeModuleRow>(organisation('GetOrganisationReportByUserForUDF'), post(query));

export const getUserDefinedFieldList = () =>
  requestList<UserDefinedField>(organisation('getUserDefinedFieldList'));

/** The journeys that the manager's reportees follow. An empty answer means none. */
export const getJourneyAnalyticsForReportees = async () =>
  objectsIn(await requestJson<JourneyRow[] | undefined>(analytics('manager/analytics/journeys')));

/** The reportees who follow a journey. An empty answer means none. */
export async function getLearnerAnalytics(journeyId: number) {
  const query =
    `managerId=${managerId()}&fetchAssesmentDetail=true&fetchParticipationDetails=true` +
    `&includeInActiveUsers=true&fetchCompletionDetails=true&journeyId=${journeyId}` +
    '&fetchModuleSpecificDetails=true&includeJourneyNotStartedUsers=true';
  return objectsIn(
    await requestJson<JourneyLearnerRow[] | undefined>(analytics(`analytics/getLearnerAnalytics?${query}`)),
  );
}

/** Has the server write a table into a workbook, and resolves with the workbook's address. */
export async function exportPeopleAnalyticsReport(table: ExcelTable) {
  const url = AppConfig.getApiUrl('api/user/exportDataToExcel?exportAsFile=true');
  const answer = await requestJson<{ fileUrl?: string } | null | undefined>(url, post(table));
  if (!answer?.fileUrl) throw new RequestError('empty', { status: 200 }, url);
  return answer.fileUrl;
}
