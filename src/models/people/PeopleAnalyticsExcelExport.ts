import { DateUtils } from '@/core/base/DateUtils';
import { objectsIn } from '@/core/base/json';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { Module } from '@/models/module/Module';

import { downloadWorkbook } from './AnalyticsExportService';
import { type AssessmentDetail, countResults, type ModuleAnalytics } from './moduleAnalytics';
import {
  type ExcelField,
  type ExcelTable,
  exportPeopleAnalyticsReport,
  type FieldValueRow,
  type ReporteeRow,
} from './PeopleAnalyticsApi';
import { percentOf } from './percentOf';

const DATE_PATTERN = 'MMM Do, YYYY [at] hh:mm A';

const percent = (value: number | null | undefined) => `${Math.round(value ?? 0)}%`;
const share = (part?: number | null, whole?: number | null) => `${percentOf(part, whole)}%`;

/** What a manager takes away: the app prepares the rows, and the server writes them into a workbook. */
export const PeopleAnalyticsExcelExport = {
  getExcelFieldsForReportees,
  getExcelFieldsForUDF,
  getExcelFieldsForIndividualUserReport,
  getSummary,
  getWorkSheetName,
  getUDFExcelRows,
  getReporteeExcelRows,
  getIndividualUserReportExcelRows,
  calculateCompletedOnStatus,

  /** One person's modules. */
  exportIndividualReport: (modules: readonly ModuleAnalytics[], userName: string) =>
    exportTable({
      excelFields: getExcelFieldsForIndividualUserReport(),
      data: getIndividualUserReportExcelRows(modules),
      summary: getSummary(true, userName),
      workSheetName: getWorkSheetName(false),
    }),

  /** The list on screen: the people by the values of a field, or one by one. */
  exportExcel: (
    ...[isByFieldValue, rows, fieldName]:
      | [isByFieldValue: true, rows: readonly FieldValueRow[], fieldName: string]
      | [isByFieldValue: false, rows: readonly ReporteeRow[], fieldName?: undefined]
  ) =>
    exportTable({
      excelFields: isByFieldValue ? getExcelFieldsForUDF(fieldName) : getExcelFieldsForReportees(),
      data: isByFieldValue ? getUDFExcelRows(rows) : getReporteeExcelRows(rows),
      summary: getSummary(isByFieldValue, fieldName),
      workSheetName: getWorkSheetName(isByFieldValue),
    }),
};

/** Resolves with the saved file's path. */
const exportTable = async (table: ExcelTable) => downloadWorkbook(await exportPeopleAnalyticsReport(table));

const columns = (headings: Record<string, string>): ExcelField[] =>
  Object.entries(headings).map(([fieldName, heading]) => ({ fieldDisplayName: heading, fieldName }));

function getExcelFieldsForReportees() {
  const { peopleAnalytics } = texts();
  return columns({
    id: peopleAnalytics.sNo,
    userName: peopleAnalytics.userId,
    userFullName: peopleAnalytics.userName,
    skillCount: peopleAnalytics.skills,
    moduleCount: peopleAnalytics.modules,
    participationPercent: peopleAnalytics.participationPercentage,
    completionPercent: peopleAnalytics.completionPercentageColumn,
    assesmentCount: peopleAnalytics.assessmentsColumn,
    averageScorePercentage: peopleAnalytics.averageScorePercentage,
    passPercent: peopleAnalytics.passPercentage,
  });
}

function getExcelFieldsForUDF(fieldName: string) {
  const { peopleAnalytics } = texts();
  return columns({
    id: peopleAnalytics.sNo,
    fieldValue: fieldName,
    userCount: peopleAnalytics.learners,
    skillCount: peopleAnalytics.skills,
    moduleCount: peopleAnalytics.modules,
    participationPercent: peopleAnalytics.participationPercentage,
    completionPercent: peopleAnalytics.completionPercentageColumn,
    assesmentCount: peopleAnalytics.assessmentsColumn,
    passPercentage: peopleAnalytics.passPercentage,
  });
}

function getExcelFieldsForIndividualUserReport() {
  const { peopleAnalytics, filter } = texts();
  return columns({
    id: peopleAnalytics.sNo,
    skillName: filter.skillName,
    moduleName: filter.moduleName,
    journeyName: peopleAnalytics.journeyName,
    moduleTypeName: filter.moduleType,
    enrolledOn: peopleAnalytics.enrolledOnLabel,
    completedOn: peopleAnalytics.completedOnStatus,
    completionLevel: filter.completionLevel,
    assessments: peopleAnalytics.assessmentsColumn,
    assessmentPercentage: peopleAnalytics.assessmentScorePercentage,
    assessmentResult: peopleAnalytics.assessmentResult,
  });
}

/** The lines above the table. */
function getSummary(isNamed: boolean, name = ''): Record<string, string> {
  const { enrollmentAndCompletionLabel, learnersLabel, myDirectReporteesLabel } = texts().peopleAnalytics;
  const title = (userName: string) => stringTemplateParser(enrollmentAndCompletionLabel, { userName });
  return isNamed
    ? { Title: title(name) }
    : { Title: title(learnersLabel), 'Data context:': myDirectReporteesLabel };
}

function getWorkSheetName(isByFieldValue: boolean) {
  const { everyOneUnderMe, directReportees } = texts().peopleAnalytics;
  return `Drilldown-by-${isByFieldValue ? everyOneUnderMe : directReportees}`;
}

function getReporteeExcelRows(rows: readonly ReporteeRow[]) {
  return rows.map((row, index) => ({
    ...row,
    id: index + 1,
    participationPercent: share(row.participationCount, row.moduleCount),
    completionPercent: share(row.completionCount, row.moduleCount),
    passPercent: share(row.passCount, row.assesmentCount),
    averageScorePercentage: percent(row.averageScore),
  }));
}

function getUDFExcelRows(rows: readonly FieldValueRow[]) {
  return rows.map((row, index) => ({
    ...row,
    id: index + 1,
    participationPercent: percent(row.participationPercentage),
    completionPercent: percent(row.completionPercentage),
    passPercentage: percent(row.passPercentage),
    averageScorePercentage: percent(row.averageScore),
  }));
}

function getIndividualUserReportExcelRows(modules: readonly ModuleAnalytics[]) {
  return modules.map((module, index) => {
    const assessments = objectsIn(module.assessmentDetails);
    const result = resultText(assessments);
    const average = averageScore(assessments);
    return {
      ...module,
      id: index + 1,
      moduleTypeName: module.moocCourseProviderName || Module.getModuleTextByType(module.moduleType),
      enrolledOn: module.enrolledOn ? DateUtils.formatDate(module.enrolledOn, DATE_PATTERN) : '',
      completedOn: calculateCompletedOnStatus(module),
      completionLevel: percent(module.completionLevel),
      assessmentDetails: module.assessmentDetails ? JSON.stringify(module.assessmentDetails) : null,
      assessments: result ? assessments.length : '-',
      assessmentPercentage: average ? percent(average) : '-',
      assessmentResult: result ?? '-',
    };
  });
}

function resultText(assessments: AssessmentDetail[]) {
  const { pass, fail, passCount, failCount, passAndFail } = texts().peopleAnalytics;
  const { passes, fails } = countResults(assessments);
  if (passes && fails) return stringTemplateParser(passAndFail, { resultPass: passes, resultFail: fails });
  if (passes) return passes === 1 ? pass : stringTemplateParser(passCount, { count: passes });
  if (fails) return fails === 1 ? fail : stringTemplateParser(failCount, { fail: fails });
  // A single one is counted also without a result; several without any are not.
  return assessments.length === 1 ? '-' : undefined;
}

/** Of what was scored: the rest must count neither in the sum nor in the number. */
function averageScore(assessments: AssessmentDetail[]) {
  const scores = assessments
    .filter(({ assessmentDetail }) => assessmentDetail != null)
    .map(({ userScorePercentage }) => userScorePercentage ?? -1)
    .filter((score) => score >= 0);
  return scores.length ? scores.reduce((sum, score) => sum + score, 0) / scores.length : 0;
}

function calculateCompletedOnStatus({ completedOn, completionLevel }: ModuleAnalytics) {
  if (completedOn && completionLevel === 100) return DateUtils.formatDate(completedOn, DATE_PATTERN);
  return !completionLevel ? texts().common.notStartedText : texts().common.inProgressText;
}
