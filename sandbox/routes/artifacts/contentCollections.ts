/*
 * Lets a learner search content collections, see the filters on offer and open one collection. The
 * same list of categories feeds both the filter answer and the check of a search's filters, so
 * what is offered and what is accepted can't drift apart. A search turns its filters into tests,
 * applies them with the text, sorts and then cuts out a page.
 */
import {
  collectionAnswer,
  learnerCollections,
  learnerCountOf,
  learningItemAnswer,
  statusOf,
  type LearnerCollection,
} from '../../artifacts/collectionAnswers';
import { skills } from '../../records/skills';
import { isEnrolled, Statuses } from '../../search/Entry';
import { named, type Option } from '../../search/facets';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { membersOf } from '../../server/parsed';
import { routeGroup } from '../../server/routeGroup';

const COLLECTIONS = '/svc/content-collection/v1/content-collections';

/** One is a text and the other a number, and each must come back as it was sent. */
const ProviderIds = { ORIGINALS: '4000', OTHERS: 1 };

interface Category {
  id: number;
  label: string;
  options: Option[];
  /**
   * What a collection counts as in this category. It passes when at least one chosen option is
   * among these values.
   */
  valuesOf: (collection: LearnerCollection) => unknown[];
}

const categories: Category[] = [
  {
    id: 1,
    label: 'Status',
    options: [
      named('Not started', Statuses.NOT_STARTED),
      named('Started', Statuses.IN_PROGRESS),
      named('Completed', Statuses.COMPLETED),
    ],
    valuesOf: (collection) => [statusOf(collection)],
  },
  {
    id: 2,
    label: 'Skill',
    options: Object.values(skills).map(({ name, skillId }) => named(name, skillId)),
    // Gathers the skills of all items, so a single item with the skill is enough to find the
    // collection.
    valuesOf: ({ items }) => items.flatMap((item) => item.skills.map(({ skillId }) => skillId)),
  },
  {
    id: 3,
    label: 'Provider',
    options: [named('Acme Academy', ProviderIds.ORIGINALS), named('Partners', ProviderIds.OTHERS)],
    // A module without a partner counts as '4000'. Anything else, such as an article or a
    // partner's module, counts as 1.
    valuesOf: ({ items }) =>
      items.map(({ kind, partnerId }) =>
        kind === 'module' && !partnerId ? ProviderIds.ORIGINALS : ProviderIds.OTHERS,
      ),
  },
];

/** What one entry of a request's `filters` lets through. */
function testOf(filter: unknown) {
  // Refuses a bad entry at once and otherwise returns a test to run on each collection.
  const { id, label, options } = membersOf(filter);
  const category = categories.find((each) => each.id === id) ?? refuse(400, 'filters: no such category.');
  const chosen = is.list(options) ? options.map(membersOf) : [];
  // The comparison is strict, so the number 4000 is refused where the text '4000' is offered.
  // `every` is true for an empty list, hence the separate check of the length below.
  const areOffered = chosen.every(
    ({ value, isSelected }) => isSelected === true && category.options.some((each) => each.value === value),
  );
  if (label !== '' || !chosen.length || !areOffered)
    refuse(400, `filters: the label or the options of "${category.label}" are wrong.`);
  return (collection: LearnerCollection) =>
    chosen.some(({ value }) => category.valuesOf(collection).includes(value));
}

/** What the learner has a foot in, and hasn't finished. */
const fitOf = ({ items }: LearnerCollection) =>
  items.filter((item) => isEnrolled(item) && item.status !== Statuses.COMPLETED).length;

type Order = (a: LearnerCollection, b: LearnerCollection) => number;

/**
 * "Ascending" recency puts the highest id first, so a search by recency with 'desc' begins with
 * collections 1 and 2.
 */
const ascending = {
  recommendation: (a, b) => fitOf(a) - fitOf(b),
  recency: (a, b) => b.id - a.id,
  trending: (a, b) => learnerCountOf(a) - learnerCountOf(b),
  alphabetical: (a, b) => a.name.localeCompare(b.name, 'en'),
} satisfies Record<string, Order>;

export const contentCollections = routeGroup();

contentCollections.post(`${COLLECTIONS}/learner-search`, async (c) => {
  const { searchText, offset, fetchCount, orderBy, orderByType, filters } = await checkedBody(c, {
    searchText: is.text,
    offset: is.whole,
    fetchCount: is.whole,
    orderBy: is.oneOf('recommendation', 'recency', 'trending', 'alphabetical'),
    orderByType: is.oneOf('asc', 'desc'),
    filters: is.list,
  });
  // Built before the collections are gathered, so a wrong filter is refused even if the text
  // matches nothing.
  const tests = filters.map(testOf);
  // Multiplying by -1 turns the ascending order round.
  const direction = orderByType === 'asc' ? 1 : -1;
  // Options within one filter are alternatives, but a collection must pass every filter. An empty
  // search text is part of any name and so excludes nothing.
  const matches = learnerCollections(c.var.records, c.var.user)
    .filter(({ name }) => name.toLowerCase().includes(searchText.toLowerCase()))
    .filter((collection) => tests.every((passes) => passes(collection)))
    .sort((a, b) => direction * ascending[orderBy](a, b));
  return c.json({
    items: matches.slice(offset, offset + fetchCount).map(collectionAnswer),
    hasNextPage: offset + fetchCount < matches.length,
  });
});

contentCollections.get(`${COLLECTIONS}/learner-search-filters`, (c) =>
  c.json(
    categories.map(({ id, label, options }) => ({
      id,
      label,
      // One comes ticked, though the first list is asked for without any.
      options: options.map((option) => ({ ...option, isSelected: option.value === ProviderIds.ORIGINALS })),
    })),
  ),
);

contentCollections.get(`${COLLECTIONS}/:id/learner`, (c) => {
  const { records, user } = c.var;
  // Ids are compared as texts, so "1" finds collection 1 and "01" finds none.
  const collection =
    learnerCollections(records, user).find(({ id }) => String(id) === c.req.param('id')) ??
    refuse(404, 'No such collection.');
  const { name, description, contentImages, contentCount, enrolledUsersCount } = collectionAnswer(collection);
  return c.json({
    ...{ name, description, contentImages, contentCount, enrolledUsersCount },
    learningItems: collection.items.map((item) => learningItemAnswer(records, user, item)),
  });
});
