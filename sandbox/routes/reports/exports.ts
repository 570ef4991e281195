/*
 * Makes Excel files and hands them out again by address. Both exports build their workbook at once
 * through keep, which stores it in the records and returns a token. The export of rows on screen
 * answers with the address straight away, whereas the analytics export gives back the token, and
 * the app asks for its status until the address comes with it. exportedFiles then serves the bytes
 * to whoever sends the signature that belongs to the token.
 */
import { createHash } from 'node:crypto';

import type { Records } from '../../records/makeRecords';
import { type Export, ExportStatus } from '../../reports/Export';
import { learningOf } from '../../reports/learningOf';
import { resultText, scoreOf } from '../../reports/figures';
import { workbook, type Sheet } from '../../reports/workbook';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FILLED, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { membersOf } from '../../server/parsed';
import { routeGroup } from '../../server/routeGroup';
import { askedPeople, MANAGER_TYPE, ReporteeTypes } from './askedPeople';

const EXCEL = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

/** Anybody with the whole address may read the file. The signature holds a character that must stay escaped. */
const signatureOf = (token: number) =>
  `${createHash('sha1').update(`export ${token}`).digest('base64url')}/+`;

/**
 * The signature ends in "/+", and a bare plus in a query is read as a space. Without the escaping,
 * the comparison in exportedFiles would fail. The file name is escaped as well, since it is free
 * text within a path.
 */
const urlOf = ({ fileName }: Export, token: number) =>
  `${OWN_ADDRESS}/exports/${token}/${encodeURIComponent(fileName)}?sig=${encodeURIComponent(signatureOf(token))}`;

/**
 * The token is the new length of the list, so the first export has token 1 and lies at index 0.
 * Readers subtract 1 again, which holds as long as nothing is taken out of the list or moved. The
 * status starts at NOT_STARTED although the bytes are already there.
 */
function keep({ exports }: Records, userId: number, fileName: string, sheet: Sheet) {
  const kept: Export = { userId, fileName, bytes: workbook(sheet), exportStatus: ExportStatus.NOT_STARTED };
  return { kept, token: exports.push(kept) };
}

export const exportedFiles = routeGroup();

exportedFiles.get('/exports/:token{[0-9]+}/:name', (c) => {
  const token = Number(c.req.param('token'));
  // Token 0 leads to index -1, which holds nothing, and so ends in the same 404 as a number that
  // is too high.
  const file = c.var.records.exports[token - 1] ?? refuse(404, 'No such file.');
  if (c.req.query('sig') !== signatureOf(token)) refuse(403, 'The signature is wrong.');
  return c.body(new Uint8Array(file.bytes), 200, {
    'Content-Type': EXCEL,
    'Content-Disposition': `attachment; filename="${file.fileName}"`,
  });
});

export const exports = routeGroup();

/**
 * One column of the sheet: the display name becomes the heading, and fieldName is the key under
 * which its value is found in a row.
 */
interface Column {
  fieldDisplayName: string;
  fieldName: string;
}

const isColumn = (value: unknown): value is Column => {
  const { fieldDisplayName, fieldName } = membersOf(value);
  return is.filled(fieldDisplayName) && is.filled(fieldName);
};

/**
 * At least one column is needed. Rows may be an empty list, which gives a sheet with headings and
 * no data.
 */
const isColumns = (value: unknown): value is Column[] =>
  is.list(value) && value.length > 0 && value.every(isColumn);
const isRows = (value: unknown): value is Record<string, unknown>[] =>
  is.list(value) && value.every(is.object);
const isSummary = (value: unknown): value is Record<string, string> =>
  is.object(value) && Object.values(value).every((text) => typeof text === 'string');

/** Makes a workbook of the rows that the app has on screen. */
exports.post('/api/user/exportDataToExcel', async (c) => {
  const { records, user } = c.var;
  checkedQuery(c, { exportAsFile: /^true$/ });
  const { excelFields, data, summary, workSheetName } = await checkedBody(c, {
    excelFields: isColumns,
    data: isRows,
    summary: isSummary,
    workSheetName: is.filled,
  });
  // Cells follow the order of excelFields, not that of the members in a row, so they stay under
  // their headings.
  const { kept, token } = keep(records, user.userId, `${workSheetName}.xlsx`, {
    name: workSheetName,
    summary,
    headings: excelFields.map(({ fieldDisplayName }) => fieldDisplayName),
    rows: data.map((row) =>
      excelFields.map(({ fieldName }) => {
        const value = row[fieldName];
        // Numbers stay numbers in the sheet, and the rest becomes text: 3 stays 3, true becomes
        // "true", and null or a missing member becomes an empty cell.
        return typeof value === 'number' ? value : String(value ?? '');
      }),
    ),
  });
  return c.json({ fileUrl: urlOf(kept, token) });
});

const ANALYTICS = '/svc/analytics/api/analytics';

/** Everybody's modules, which the service takes a while to put together. */
exports.post(`${ANALYTICS}/downloadLearnerModuleAnalytics`, async (c) => {
  const { records, user } = c.var;
  const query = checkedQuery(c, {
    managerId: WHOLE,
    managerTypeId: MANAGER_TYPE,
    fetchAssesmentResult: /^true$/,
    fetchAssesmentDetail: /^true$/,
    fetchNestedReportees: /^true$/,
    fetchManagerDetails: /^true$/,
    includeInActiveUsers: /^true$/,
    timeZoneOffsetInMins: /^-?\d+$/,
    isMyPeopleReport: /^true$/,
  });
  const { fileName, workSheetName, summary } = await checkedBody(c, {
    fileName: is.filled,
    workSheetName: is.filled,
    summary: isSummary,
  });
  // The scope is fixed to people at all levels below the manager; managerId and managerTypeId come
  // from the query.
  const people = askedPeople(c, { ...query, reporteeType: ReporteeTypes.EVERYONE });
  // One row for each person and module, so somebody without modules doesn't appear. The date is
  // cut to its first ten characters, the day.
  const { token } = keep(records, user.userId, fileName, {
    name: workSheetName,
    summary,
    headings: ['User Name', 'Module Name', 'Enrolled On', 'Completion', 'Assessment Score', 'Result'],
    rows: learningOf(records, people).flatMap(({ user: { firstName, lastName }, learning }) =>
      learning.map(({ module, enrolledOn, completionLevel, assessments }) => [
        `${firstName} ${lastName}`,
        module.name,
        enrolledOn.slice(0, 10),
        `${completionLevel}%`,
        Math.round(scoreOf(assessments)),
        resultText(assessments) ?? '-',
      ]),
    ),
  });
  return c.json({ exportToken: String(token), exportStatus: ExportStatus.NOT_STARTED });
});

/** One step further with every question. */
exports.get(`${ANALYTICS}/getExportTokenStatus`, (c) => {
  const { exportToken } = checkedQuery(c, { exportToken: FILLED });
  const token = Number(exportToken);
  const asked = c.var.records.exports[token - 1];
  // Somebody else's export gets the same answer as one that doesn't exist.
  if (!asked || asked.userId !== c.var.user.userId) return refuse(404, 'No such export.');
  // Raised before the answer is made, so the first question already reports one step more than
  // NOT_STARTED. At COMPLETED it stays there, and from then on the address is part of the answer.
  asked.exportStatus = Math.min(asked.exportStatus + 1, ExportStatus.COMPLETED);
  const { exportStatus } = asked;
  return c.json({
    exportToken,
    exportStatus,
    ...(exportStatus === ExportStatus.COMPLETED && { fileUrl: urlOf(asked, token) }),
  });
});
