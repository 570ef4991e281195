import { AppConfig } from '@/core/AppConfig';
import { requestList } from '@/core/http/requestList';

import { earnedText } from './LeaderboardLogEntry';

interface PointDefinition {
  eventName: string;
  description?: string | null;
  category?: number | string | null;
}

type PointsTable = Record<string, number | null | undefined>;

export const fetchPointDefinitions = (signal?: AbortSignal) =>
  requestList<PointDefinition>(AppConfig.getApiUrl('api/admin/getLeaderboardPointDefinitions'), { signal });

/** Numbered categories first, in their order, then the others as they come. What earns nothing is left out. */
export function rulesInForce(definitions: PointDefinition[], pointsTable: PointsTable) {
  // An object lists its whole numbers first.
  const groups: Record<string, PointDefinition[]> = {};
  for (const definition of definitions) (groups[String(definition.category)] ??= []).push(definition);
  return Object.values(groups)
    .flat()
    .filter(({ eventName }) => pointsTable[eventName] !== 0);
}

/** What share of a class or of its recording must be attended. */
const PERCENTAGES = ['liveClassParticipationPercentage', 'replayParticipationPercentage'];

export function rulePointsText(eventName: string, points: number | null | undefined) {
  if (points === undefined || points === null) return '-';
  return PERCENTAGES.includes(eventName) ? `${points} %` : earnedText(points);
}
