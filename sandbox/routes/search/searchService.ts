/*
 * Serves the newer search, in which modules and artefacts come in one list: completions while
 * typing, a few suggestions, a paged search with facets, and feedback. The first three read the
 * same entries of the signed-in learner and match them by words. The paged search checks how its
 * fields go together before it searches, and notes the term once it has its matches.
 */
import { allEntries } from '../../search/entriesOf';
import { byRecency, type Entry } from '../../search/Entry';
import { facetsAnswer, narrowed, selectionsOf } from '../../search/facets';
import { serviceFacets } from '../../search/facetTables';
import { findEntries, hasWords } from '../../search/findEntries';
import { noteSearch } from '../../search/recentSearches';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { membersOf } from '../../server/parsed';
import { routeGroup } from '../../server/routeGroup';

const SEARCH = '/svc/search-service/v1/search';
/**
 * The s flag lets the dot match line breaks too. A term such as 'sa' is too short and gets a 400.
 */
const THREE_OR_MORE = /^.{3,}$/s;
const LONGEST_COMMENT = 120;

export const searchService = routeGroup();

/**
 * The first skill stands for the entry. Without skills the skillId is undefined, and JSON leaves
 * it out.
 */
const suggestionOf = ({ id, name, imageUrl, skills }: Entry) => ({
  id,
  name,
  imageUrl,
  skillId: skills[0]?.skillId,
});

/**
 * A hit is a suggestion with more to it. Its skills are cut down to their names.
 */
const hitOf = (entry: Entry) => ({
  ...suggestionOf(entry),
  type: entry.kind,
  providerImageUrl: entry.providerImageUrl,
  skills: entry.skills.map(({ name }) => ({ name })),
  duration: entry.seconds,
  enrollments: entry.learnerCount,
  userStatus: entry.status,
});

/** The shortest first: they leave most to be found. */
searchService.get(`${SEARCH}/autocomplete`, (c) => {
  const { term } = checkedQuery(c, { term: THREE_OR_MORE });
  // Names, tags, skills and their programmes go into one list, so a completion may be a phrase
  // from any of them.
  const phrases = allEntries(c.var.records, c.var.user).flatMap(({ name, tags, skills }) => [
    name,
    ...tags,
    ...skills.flatMap((skill) => [skill.name, skill.programName]),
  ]);
  // Entries share tags and skills, so the Set keeps a phrase from being offered twice.
  const completions = [...new Set(phrases)].filter((phrase) => hasWords(phrase, term));
  return c.json(completions.sort((a, b) => a.length - b.length).slice(0, 9));
});

searchService.get(`${SEARCH}/suggest`, (c) => {
  const { term } = checkedQuery(c, { term: THREE_OR_MORE });
  const found = findEntries(allEntries(c.var.records, c.var.user), term);
  // The first five are the best matches only as far as findEntries puts those in front.
  return c.json({ hits: found.slice(0, 5).map(suggestionOf) });
});

/** The partner that an additional filter asks for. No other field can be asked for in this way. */
function aggregatorIn(additionalFilters: unknown[]) {
  // No filter means every partner. Two filters, another field or a value that isn't a text are
  // refused and not passed over, so that nobody takes an unfiltered result for a filtered one.
  if (!additionalFilters.length) return undefined;
  const { field, value, type } = membersOf(additionalFilters[0]);
  const isKnown = additionalFilters.length === 1 && field === 'aggregator_id' && type === 'exact';
  return isKnown && is.text(value) ? value : refuse(400, 'Missing or wrong: additionalSearchFilters.');
}

searchService.post(`${SEARCH}/learning-items`, async (c) => {
  const { records, user } = c.var;
  const { term, size, skip, sortBy, sortDirection, filters, additionalSearchFilters } = await checkedBody(c, {
    term: is.text,
    size: is.whole,
    skip: is.whole,
    sortBy: is.oneOf('relevance', 'published_on'),
    sortDirection: is.optional(is.text),
    includeFacets: is.exactly(true),
    filters: is.list,
    additionalSearchFilters: is.list,
  });
  // Without one, each sort has its own.
  if (sortDirection && sortDirection !== (sortBy === 'relevance' ? 'asc' : 'desc'))
    refuse(400, `sortDirection doesn't go with "${sortBy}".`);
  // The service pages in whole steps: with size 20, a skip of 40 passes and one of 14 is refused.
  // A size of 0 is refused as well, since the remainder is then NaN.
  if (skip % size !== 0) refuse(400, 'skip must be a multiple of size.');
  // An option passes if it is marked as selected or has a type; unlike in the classic search, no
  // label or count is asked for.
  const selections = selectionsOf(serviceFacets, filters, (each) => each.isSelected === true || !!each.type);
  const aggregator = aggregatorIn(additionalSearchFilters);

  // The partner narrows what the facets are counted from, while ticks narrow the matches
  // afterwards. The number is turned into a text because the filter's value is one.
  const found = findEntries(allEntries(records, user), term).filter(
    ({ partnerId }) => aggregator === undefined || String(partnerId) === aggregator,
  );
  const matches = narrowed(found, selections);
  // Relevance needs no sorting, as the matches are still in the order of findEntries.
  if (sortBy === 'published_on') matches.sort(byRecency);
  noteSearch(records, user, term);
  // Facets without options are left out of the answer, so a client can't count on finding each
  // one.
  return c.json({
    hits: matches.slice(skip, skip + size).map(hitOf),
    total: matches.length,
    filters: facetsAnswer(serviceFacets, found, selections).filter(({ options }) => options.length),
  });
});

/** It is kept in the request log only. */
searchService.post(`${SEARCH}/feedback`, async (c) => {
  // The body is checked and then dropped, and the answer has no content.
  await checkedBody(c, {
    isHelpful: is.flag,
    // A comment must be filled in and may have up to 120 characters; one of 121 is refused.
    comments: (value): value is string => is.filled(value) && value.length <= LONGEST_COMMENT,
    userActionsJson: is.exactly("{action:'feedback'}"),
  });
  return c.body(null, 204);
});
