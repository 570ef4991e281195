import { JourneyApi } from '@/components/views/journeys/JourneyApi';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { JourneyCompletionStatus } from '@/models/codes/journeyStatus';
import { Journey } from '@/models/journey/Journey';
import { copyText } from '@/platform/share/clipboard';

/** The learner's journeys as far as they are approved, in the server's order. */
export async function fetchApprovedJourneys(signal?: AbortSignal) {
  const records = await JourneyApi.getJourneys(signal);
  return records.map((record) => new Journey(record)).filter((journey) => journey.isJourneyApproved());
}

/** What is still to do, the newest first. A journey without a date counts as new. */
export const pendingJourneysOf = (journeys: Journey[]) =>
  journeys
    .filter(({ journeyStatus }) => journeyStatus !== JourneyCompletionStatus.COMPLETED)
    .sort((a, b) => newestFirst(a.publishedOn, b.publishedOn));

/** The server's date texts sort as they stand. */
function newestFirst(one: string | null, other: string | null) {
  if (one === other) return 0;
  if (!one || !other) return one ? 1 : -1;
  return one < other ? 1 : -1;
}

export const openJourney = (navigation: Navigator, journey: Journey) =>
  navigateTo(navigation, RouteNames.JOURNEY_DETAILS_VIEW, { headerTitle: journey.name, journey });

/** Resolves with whether the link is on the clipboard now. */
export const copyJourneyLink = async (journeyId: number) =>
  copyText(await JourneyApi.fetchJourneyShareUrl(journeyId));
