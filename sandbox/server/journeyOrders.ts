/*
 * Changes journeys and the places that people hold in them, directly in the sandbox's records. A
 * place ties one user to one journey, so assigning adds entries to that list and taking away
 * filters it, while the journeys themselves stay.
 */
import { placeOf } from '../journeys/journeyAnswers';
import { inDays } from '../records/dates';
import { JoinedBy, journeyNumbered, type Journey } from '../records/journeys';
import { userNamed } from '../records/users';
import type { SandboxState } from './routeGroup';

export function makeJourneyOrders(state: SandboxState) {
  const changeJourney = (journeyId: number, changes: Partial<Journey>) =>
    void Object.assign(journeyNumbered(state.records, journeyId), changes);

  return {
    changeJourney,
    /** As if the organisation had assigned them. */
    assignJourneys(journeyIds: number[], userName = 'asha') {
      const { records } = state;
      const user = userNamed(records.users, userName);
      // The whole list is looked up before the first place is added, so a lookup that throws
      // leaves nothing half assigned.
      for (const { journeyId } of journeyIds.map((id) => journeyNumbered(records, id)))
        if (!placeOf(records, user, journeyId))
          records.journeyPlaces.push({
            userId: user.userId,
            journeyId,
            enrollmentType: JoinedBy.PUSH,
            joinedOn: inDays(0),
          });
    },
    /** From some journeys, or from all. */
    takeFromJourneys(userName = 'asha', journeyIds?: number[]) {
      const { records } = state;
      const { userId } = userNamed(records.users, userName);
      // Given [5], only this user's place in journey 5 goes. Without a list all of the user's
      // places go, but an empty list removes none.
      records.journeyPlaces = records.journeyPlaces.filter(
        (place) => place.userId !== userId || (journeyIds && !journeyIds.includes(place.journeyId)),
      );
    },
    /** Nobody can join one any more. */
    closeJourneys() {
      for (const journey of state.records.journeys) journey.isOpen = false;
    },
  };
}
