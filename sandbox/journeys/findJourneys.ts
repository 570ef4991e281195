/*
 * Searches the catalogue of open journeys. Each open and published journey is first turned into an
 * offer for this learner, then the offers are held against the text, skills, lengths and tags
 * asked for. The answer carries the offers that fit and the skills and tags that can be filtered
 * on. Sorting is left to the caller, who can take a comparison from `orders`.
 */
import type { Journey } from '../records/journeys';
import type { Records } from '../records/makeRecords';
import type { User } from '../records/users';
import { hasWords } from '../search/findEntries';
import { placeOf } from './journeyAnswers';
import { itemsOf } from './journeyItems';

/** What the durations of the filter stand for, in days. */
const lengths: Record<number, (days: number) => boolean> = {
  // The limits belong to the shorter class: 10 days is still 1, and 30 days still 2.
  1: (days) => days <= 10,
  2: (days) => days > 10 && days <= 30,
  3: (days) => days > 30,
};

/**
 * Lengths must pass this before `findJourneys` gets them, since it calls the entry without
 * checking that there is one.
 */
export const isLength = (value: unknown): value is number => Object.hasOwn(lengths, String(value));

/** A journey as the catalogue of open ones sends it. */
function offerOf(records: Records, user: User, journey: Journey) {
  const { modules, artifacts, ojts } = itemsOf(records, user, journey);
  const images = [...modules, ...ojts].map(({ imageUrl }) => imageUrl);
  const learners = records.journeyPlaces.filter(({ journeyId }) => journeyId === journey.journeyId);
  // Only modules and trainings count here; a skill that several of them share counts once.
  const skillIds = new Set([...modules, ...ojts].map(({ skillId }) => skillId));
  return {
    journeyId: journey.journeyId,
    journeyName: journey.journeyName,
    journeyDescription: journey.description,
    journeyImageUrlList: [...images, ...artifacts.map(({ image_url }) => image_url)].slice(0, 4),
    durationDays: journey.durationDays,
    elementsCount: journey.steps.length,
    skillCount: skillIds.size,
    learnersCount: journey.othersCount + learners.length,
    isEnrolled: !!placeOf(records, user, journey.journeyId),
    publishedOn: journey.publishedOn,
    tags: journey.tags,
    skillIds: [...skillIds],
  };
}

type Offer = ReturnType<typeof offerOf>;

/**
 * All ascend: the oldest, shortest or least joined journey comes first.
 */
export const orders = {
  publishedDate: (a, b) => a.publishedOn.localeCompare(b.publishedOn),
  duration: (a, b) => a.durationDays - b.durationDays,
  popularity: (a, b) => a.learnersCount - b.learnersCount,
  name: (a, b) => a.journeyName.localeCompare(b.journeyName, 'en'),
} satisfies Record<string, (a: Offer, b: Offer) => number>;

interface Wanted {
  text?: string;
  skillIds: unknown[];
  lengths: number[];
  tagIds: unknown[];
}

/** The open journeys that fit, with what can be filtered on. Within one filter, any of its values will do. */
export function findJourneys(records: Records, user: User, wanted: Wanted) {
  const offers = records.journeys
    .filter(({ isOpen, isPublished }) => isOpen && isPublished)
    .map((journey) => offerOf(records, user, journey));
  // A tag's id is its position among the distinct tags of all offers. It is given before any
  // filtering, so what is searched for does not change it.
  const tags = [...new Set(offers.flatMap((offer) => offer.tags))].map((tagName, index) => ({
    tagId: index + 1,
    tagName,
  }));
  const tagNames = tags.filter(({ tagId }) => wanted.tagIds.includes(tagId)).map(({ tagName }) => tagName);
  // An empty filter lets everything through, but all filters must agree. Tag ids that match no tag
  // leave `tagNames` empty, and then nothing is found.
  const found = offers.filter(
    (offer) =>
      (!wanted.text || hasWords(`${offer.journeyName} ${offer.journeyDescription}`, wanted.text)) &&
      (!wanted.skillIds.length || offer.skillIds.some((id) => wanted.skillIds.includes(id))) &&
      (!wanted.lengths.length || wanted.lengths.some((length) => lengths[length]!(offer.durationDays))) &&
      (!wanted.tagIds.length || offer.tags.some((tag) => tagNames.includes(tag))),
  );
  // Drawn from all offers and not from those found, so the choices do not shrink as filters are
  // set.
  const skillFilters = records.skills
    .filter(({ skillId }) => offers.some(({ skillIds }) => skillIds.includes(skillId)))
    .map(({ skillId, name }) => ({ skillId, skillName: name }));
  return { found, filterfacet: { skillFilters, tagFilters: tags } };
}
