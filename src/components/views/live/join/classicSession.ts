import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';

import type { SessionUser } from '../classic/LiveClassParts';

interface SessionDetails {
  sessionId: number | string;
  title?: string;
  /** Above 0 once the class is over and can be seen again. */
  recordingId?: number;
}

/** What a classic class needs to open. */
export interface ClassicSession {
  accessToken: string;
  appSettings: { settingId: number; settingValue: string }[];
  appUser: SessionUser;
  sessionDetails: SessionDetails;
  whiteBoardUrl: string;
}

interface ParsedSession {
  accessToken?: string;
  appSettings?: ClassicSession['appSettings'];
  userInfo?: {
    participantUniqueName: string;
    userId: number;
    participantDisplayName: string;
    participantEmail: string;
    dbPointer: string;
  };
  sessionDetails?: SessionDetails;
}

const QUERY = '?q=';

/** What a join address holds after its first "?q=", and the address before it. */
export function splitJoinUrl(url: string) {
  const at = url.indexOf(QUERY);
  return at < 0
    ? { page: url, sessionInfo: '' }
    : { page: url.slice(0, at), sessionInfo: url.slice(at + QUERY.length) };
}

/** Exchanges a classic class's join address for the session. Rejects when the answer names none, too. */
export async function openClassicSession(
  liveClassUrl: string,
  signal?: AbortSignal,
): Promise<ClassicSession> {
  const { page, sessionInfo } = splitJoinUrl(liveClassUrl);
  const answer = await requestJson<ParsedSession | undefined>(
    AppConfig.getLiveApiUrl('api/account/parseSession'),
    { method: 'POST', body: { sessionInfoParamString: sessionInfo, uniqueId: Date.now() }, signal },
  );
  const { accessToken = '', appSettings, userInfo, sessionDetails } = answer ?? {};
  if (!userInfo || !sessionDetails?.sessionId) throw new Error('The live server knows no such session.');
  return {
    accessToken,
    appSettings: appSettings ?? [],
    appUser: {
      userName: userInfo.participantUniqueName,
      userId: userInfo.userId,
      firstName: userInfo.participantDisplayName,
      lastName: '',
      email: userInfo.participantEmail,
      dbPointer: userInfo.dbPointer,
    },
    sessionDetails,
    whiteBoardUrl: page.replace('joinsession', 'livesessionmobile'),
  };
}
