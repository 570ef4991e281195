import { pageContext } from '@/components/webpage/pageContext';
import { AppConfig } from '@/core/AppConfig';
import { objectsIn, parseList } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import { LocalStorage } from '@/core/storage/LocalStorage';

export interface Contest {
  contestId: number | string;
}

async function getContests(signal?: AbortSignal) {
  const path = `learner/${AppConfig.getAppUser()?.userId}/contests`;
  const url = AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.CONTEST, path);
  return objectsIn(await requestJson<Contest[] | undefined>(url, { signal }));
}

export async function getUnseenContests(signal?: AbortSignal) {
  const [seen, contests] = await Promise.all([readSeenKeys(), getContests(signal)]);
  return contests.filter(({ contestId }) => !seen.includes(keyOf(contestId)));
}

export async function markContestSeen(contestId: Contest['contestId']) {
  const key = keyOf(contestId);
  const seen = await readSeenKeys();
  await LocalStorage.setItem(LocalStorage.keys.keyContestIds, JSON.stringify([...seen, key]));
}

const readSeenKeys = async () =>
  parseList<string>(await LocalStorage.getItem(LocalStorage.keys.keyContestIds));

/** One list serves all who use the device. */
function keyOf(contestId: Contest['contestId']) {
  const { userId, dbPointer } = AppConfig.getAppUser() ?? {};
  return `${userId}-${dbPointer}-${contestId}`;
}

/** What the contest page needs to ask its service in the user's name. */
export function contestPageMessage() {
  const { accessToken, brevantaAPIUrl, userId, user } = pageContext();
  return {
    type: 'Contest-admin-access-token',
    contestAdminData: {
      accessToken,
      languageKey: 'en',
      terminologyInfoString: '',
      userId,
      brevantaApi: brevantaAPIUrl,
      contestApi: AppConfig.MicroServiceTypes.CONTEST,
      user: { userId, userName: `${user.firstName} ${user.lastName}`, dbPointer: user.dbPointer },
    },
  };
}
