import type { Activity } from '../records/activities';
import { makeArtifacts } from '../records/artifacts';
import { makeArtifactVisits } from '../records/artifactVisits';
import { makeProgress } from '../records/catalogue/makeProgress';
import { inDays, onDayAt } from '../records/dates';
import type { Module } from '../records/modules';
import { UserIds } from '../records/users';
import { startOfQuarter } from './months';
import { EventEntities, eventsOf, pointEvent, type PointEvent } from './pointEvents';

const COLLEAGUES = 60;
/** Who has points in the present quarter, colleagues and the others together. */
const SCORERS = 45;

/** Today, but never still to come. */
const thisMorning = () => [onDayAt(0, 8), inDays(0)].sort()[0]!;

/**
 * What colleagues who never sign in have earned, and a training outside the company. On whichever day the sandbox
 * starts, Asha is fourth this quarter, five points behind: any quiz that she passes takes her onto the podium.
 */
export function makeOtherPoints(modules: Module[], activities: Activity[]): PointEvent[] {
  const training = pointEvent(UserIds.asha, 'externalClassroomModuleCompletion', thisMorning(), {
    entityType: EventEntities.MODULE,
    moduleName: 'First Aid Refresher',
  });
  const learned = eventsOf({
    modules,
    activities,
    ...makeProgress(activities),
    artifacts: makeArtifacts(),
    artifactVisits: makeArtifactVisits(),
    quizAttempts: [],
  });
  const thisQuarter = [training, ...learned].filter(({ eventDate }) => eventDate >= startOfQuarter());
  const asha = thisQuarter
    .filter(({ userId }) => userId === UserIds.asha)
    .reduce((total, { pointsEarned }) => total + pointsEarned, 0);
  const scorers = SCORERS - new Set(thisQuarter.map(({ userId }) => userId)).size;

  const scoreAt = (place: number) =>
    [asha + 170, asha + 70, asha + 5][place] ?? asha * (0.97 - (0.88 * place) / scorers);

  const colleagues = Array.from({ length: COLLEAGUES }, (_, place) => {
    // Spread over managers, regions and portraits.
    const userId = 2001 + ((place * 23 + 6) % COLLEAGUES);
    const isLast = place === scorers - 1;
    const score = isLast ? 12.5 : Math.round(scoreAt(place));
    const part = Math.floor(score / 3);
    const module = (index: number) => modules[(place * 5 + index * 11) % modules.length]!;
    const earn = (index: number, pointsEarned: number, daysAgo: number): PointEvent => ({
      ...pointEvent(userId, 'onSelfPacedModuleCompleted', inDays(-daysAgo), {
        entityType: EventEntities.MODULE,
        eventEntityId: module(index).moduleId,
        moduleName: module(index).name,
        skillId: module(index).skillId,
      }),
      pointsEarned,
    });
    const inThisQuarter = (event: PointEvent) => ({
      ...event,
      eventDate: [event.eventDate, startOfQuarter()].sort()[1]!,
    });

    return [
      ...(place < scorers
        ? [earn(0, score - 2 * part, 0), earn(1, part, 12 + place), earn(2, part, 40)].map(inThisQuarter)
        : []),
      // In earlier quarters the ranks were others.
      earn(3, 60 + ((place * 37) % 240), 100),
      earn(4, 40 + ((place * 53) % 300), 390),
    ];
  });
  return [training, ...colleagues.flat()];
}
