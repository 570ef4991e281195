/*
 * Answers the requests that lead a learner into a live class, in two route groups. The first works
 * for the signed-in user and looks up the module and the enrolment before it hands out a token or
 * a survey. The second never reads the signed-in user: parseSession takes the lesson and the
 * person from the encoded text of the class's address, finds both in the records and answers with
 * what the live page needs.
 */
import { readFile } from 'node:fs/promises';

import { surveyUrl } from '../records/addresses';
import { isHeld } from '../records/enrolments';
import { AV_PROJECT, providerSession, recordingIdOf } from '../records/liveSessions';
import { Providers } from '../records/partners';
import type { User } from '../records/users';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, FILLED, WHOLE } from '../server/checkedQuery';
import { jsonList, refuse } from '../server/failures';
import { enrolmentOf, moduleOf } from '../server/lookUps';
import { routeGroup } from '../server/routeGroup';

/** What a live class's screen asks before and while it runs. */
export const liveSessionEntry = routeGroup();

/** Despite its name, `presentUrl` is the token that the session's page is handed. */
liveSessionEntry.get('/api/module/getLiveSessionUrl', (c) => {
  const module = moduleOf(c, checkedQuery(c, { moduleId: WHOLE }).moduleId);
  const session = providerSession(c.var.records, module);
  // The return tells the compiler that the session exists from here on.
  if (!session || module.metaInformation.moduleCourseType !== Providers.LIVE_V2)
    return refuse(400, 'This module is not held with the hosted provider.');
  enrolmentOf(c, module.moduleId);
  if (isHeld(module)) refuse(409, 'This session is over.');
  return c.json({ presentUrl: `${session.sessionId}.${c.var.user.userId}` });
});

liveSessionEntry.get('/api/module/getZudozozoSurveyTemplate/:moduleId/:surveyId', (c) => {
  const { moduleId, surveyId } = c.req.param();
  const { metaInformation } = moduleOf(c, moduleId);
  enrolmentOf(c, moduleId);
  // The id from the path is text and is compared strictly. A module without a survey matches
  // nothing and gets the empty list, not an error.
  const isItsOwn = metaInformation.surveyId === surveyId;
  return c.json(isItsOwn ? [{ previewUrl: surveyUrl(surveyId, c.var.user.userId) }] : []);
});

/** The app reports every two minutes that the learner is still there. */
liveSessionEntry.get('/api/livemodule/updateLiveModuleAnalytics', (c) => {
  checkedQuery(c, { sessionId: FILLED });
  return c.json(true);
});

liveSessionEntry.post('/api/user/getUDFOfUsers', async (c) => {
  const { records, user } = c.var;
  const ids = await jsonList<number>(c);
  // The length is checked as well because some() is false for an empty list, which would otherwise
  // pass. The comparison is strict, so the text "1001" is refused, while [1001, 1001] passes and
  // still gets one entry.
  if (!ids.length || ids.some((id) => id !== user.userId)) refuse(403, 'These fields are not your own.');
  // Fields other than Region take the employee band, so a third field needs a case of its own
  // here.
  const chosen = (fieldName: string, { region, employeeBand }: User) =>
    fieldName === 'Region' ? region : employeeBand;
  // The user holds the id of a list item and the answer carries its text. Without a matching item
  // the value is undefined, and JSON leaves fieldValue out.
  const userDefinedFields = records.userDefinedFields.map(({ fieldName, allowedValues }) => ({
    fieldName,
    fieldValue: allowedValues.find(({ listItemId }) => listItemId === chosen(fieldName, user))?.listItemValue,
  }));
  return c.json([{ userDefinedFields }]);
});

/** The live server, and its pages. Whoever has a class's address may enter it, guests too. */
export const livePages = routeGroup();

livePages.post('/calmoria/api/account/parseSession', async (c) => {
  const { records } = c.var;
  const { sessionInfoParamString } = await checkedBody<{ sessionInfoParamString: string; uniqueId: number }>(
    c,
    {
      sessionInfoParamString: is.filled,
      uniqueId: is.whole,
    },
  );
  const { liveSessionId, userId } = sessionNamedBy(sessionInfoParamString);
  // Classes are found by lessonId, not by moduleId: module 132 is found under 1320.
  const module =
    records.modules.find(({ lessonId }) => lessonId === liveSessionId) ?? refuse(404, 'No such session.');
  const user = records.users.find((each) => each.userId === userId) ?? refuse(403, 'Nobody of that name.');
  return c.json({
    accessToken: `class-${liveSessionId}-${userId}`,
    appSettings: [
      { settingId: 6, settingValue: AV_PROJECT.key },
      { settingId: 7, settingValue: AV_PROJECT.secret },
    ],
    userInfo: {
      participantUniqueName: user.userName,
      userId,
      participantDisplayName: `${user.firstName} ${user.lastName}`,
      participantEmail: user.email,
      dbPointer: records.organisation.dbPointer,
    },
    sessionDetails: { sessionId: liveSessionId, title: module.name, recordingId: recordingIdOf(module) },
  });
});

/**
 * One try covers both steps, since atob throws on text that is not base64 and JSON.parse on text
 * that is not JSON. Either way the caller gets a 400.
 */
function sessionNamedBy(info: string): { liveSessionId?: number; userId?: number } {
  try {
    return JSON.parse(atob(info));
  } catch {
    return refuse(400, 'The session information cannot be read.');
  }
}

livePages.get('/pages/live/livesessionmobile.html', async (c) => {
  // The path is relative, so the process must be started in the folder that holds sandbox. The
  // page is read anew for each request, so edits to it show without a restart.
  const page = await readFile('sandbox/files/whiteboard.html', 'utf8');
  return c.html(c.var.records.isWhiteboardSilent ? page.replace('<body', '<body data-silent') : page);
});
