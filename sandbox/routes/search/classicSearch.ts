/*
 * Answers the searches for modules and artefacts that take a text, a skill, ticked facets and a
 * page. The two paged routes narrow the learner's entries by enrolment first and pass them to one
 * shared function, which finds, filters, sorts, counts and cuts. Two plainer routes return whole
 * lists without facets or pages. The searches for modules also note their text in the records,
 * where the recommendations read it.
 */
import { artifactEntries, moduleEntries } from '../../search/entriesOf';
import { byPopularity, byRecency, isEnrolled, isOfSkill, type Entry } from '../../search/Entry';
import { facetsAnswer, narrowed, selectionsOf, type Facet } from '../../search/facets';
import { artifactFacets, levelFacet, moduleFacets } from '../../search/facetTables';
import { findEntries, matchedActivityOf } from '../../search/findEntries';
import { noteSearch } from '../../search/recentSearches';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { membersOf } from '../../server/parsed';
import { routeGroup } from '../../server/routeGroup';

export const classicSearch = routeGroup();

/**
 * A text with spaces around it is refused and not trimmed: ' fire' gets a 400, while 'fire' and
 * the empty text pass.
 */
const isTrimmed = (value: unknown): value is string => is.text(value) && value === value.trim();
const isLowerCase = (value: unknown): value is string => is.text(value) && value === value.toLowerCase();

/** No filter may also be said with an empty object. */
const isFilters = (value: unknown): value is unknown[] | object =>
  is.list(value) || JSON.stringify(value) === '{}';

const commonFields = {
  stringParameter: isTrimmed,
  pageSize: is.whole,
  skipCount: is.whole,
  skillId: is.optional(is.digits),
  filters: is.optional(isFilters),
};

/**
 * The skillId may come as a number, as digits in a text, as null or not at all. The search below
 * turns it into a number.
 */
interface Search {
  stringParameter: string;
  pageSize: number;
  skipCount: number;
  skillId?: number | string | null;
  filters?: unknown;
}

/** Any other sort type is taken for relevance: an organisation may configure what it likes. */
const orders: Record<string, typeof byRecency> = { popularity: byPopularity, recency: byRecency };

/**
 * The text and the skill give what is found, and the ticks narrow that to the matches. The total
 * counts the matches before the page is cut. The facets are worked out from what was found and not
 * from the matches, so that a facet can still offer the values that weren't ticked.
 */
function search(entries: Entry<object>[], facets: Facet[], request: Search, order?: typeof byRecency) {
  const { stringParameter, pageSize, skipCount, filters } = request;
  // A missing skillId becomes NaN and null becomes 0. Both are falsy, so neither filters by skill,
  // while '11' becomes 11.
  const skillId = Number(request.skillId);
  // The empty object that stands for no filter becomes an empty list here. An option has to bring
  // its label and count, as it was shown.
  const selections = selectionsOf(
    facets,
    is.list(filters) ? filters : [],
    ({ label, count }) => is.text(label) && is.number(count),
  );
  const found = findEntries(entries, stringParameter).filter((each) => !skillId || isOfSkill(each, skillId));
  const matches = narrowed(found, selections);
  // The whole list is sorted before the page is cut, or pages would be sorted only within
  // themselves. Without an order, the matches stay as findEntries ranked them.
  if (order) matches.sort(order);
  return {
    page: matches.slice(skipCount, skipCount + pageSize),
    total: matches.length,
    facets: facetsAnswer(facets, found, selections),
  };
}

/** A coach chooses among the modules of one kind, which no sheet offers: its option has nothing but the value. */
function typeAskedFor(filters: unknown) {
  // Only the first filter is looked at. For [MODULE_TYPE, SKILL_ID] the kind is taken out and
  // SKILL_ID alone goes on to the facets; a MODULE_TYPE further back would go to them like any
  // other filter.
  const [first, ...others] = is.list(filters) ? filters.map(membersOf) : [];
  if (first?.fieldName !== 'MODULE_TYPE') return { filters };
  const [option] = is.list(first.options) ? first.options.map(membersOf) : [];
  const wantedType = option?.value;
  return is.text(wantedType)
    ? { filters: others, wantedType }
    : refuse(400, 'filters: the option of "MODULE_TYPE" is missing or wrong.');
}

/**
 * The text is needed a second time, to name the activity that the entry was found by.
 */
const moduleHit = (entry: Entry<object>, text: string) => ({
  ...entry.answer,
  matchedActivityName: matchedActivityOf(entry, text),
});

classicSearch.post('/api/module/nlpsearch', async (c) => {
  const { records, user } = c.var;
  const request = await checkedBody(c, {
    ...commonFields,
    sortType: is.optional(isLowerCase),
    toExcludeEnrolledModules: is.optional(is.flag),
    toIncludeProficiecyLevelFilter: is.optional(is.flag),
    isTrainerSearch: is.optional(is.flag),
  });
  // The kind is compared with the entry's typeName in lower case, so it has to be sent in lower
  // case itself.
  const { filters, wantedType } = typeAskedFor(request.filters);
  // Enrolled modules and those of other kinds are dropped before the search, so the total and the
  // facet counts leave them out as well.
  const { page, total, facets } = search(
    moduleEntries(records, user).filter(
      (entry) =>
        (!request.toExcludeEnrolledModules || !isEnrolled(entry)) &&
        (!wantedType || entry.typeName.toLowerCase() === wantedType),
    ),
    request.toIncludeProficiecyLevelFilter ? [...moduleFacets, levelFacet] : moduleFacets,
    { ...request, filters },
    orders[request.sortType ?? ''],
  );
  // By now the body and the filters have been accepted, so a refused search isn't noted.
  noteSearch(records, user, request.stringParameter);
  return c.json({
    results: page.map((entry) => moduleHit(entry, request.stringParameter)),
    facets,
    totalRecordsCount: total,
  });
});

classicSearch.post('/api/module/safesearch', async (c) => {
  const { records, user } = c.var;
  const { skillId, stringParameter: text } = await checkedBody(c, {
    skillId: is.whole,
    stringParameter: isTrimmed,
  });
  // A skill and a text exclude each other here. With 0 and an empty text, the request goes on as a
  // search for the empty text.
  if (skillId && text) refuse(400, 'A search for a text takes the skillId 0.');
  // A coach asks for all that a skill offers.
  if (skillId)
    return c.json(
      moduleEntries(records, user)
        .filter((entry) => isOfSkill(entry, skillId))
        .map(({ answer }) => answer),
    );
  // A request by skill has returned above, so only texts are noted.
  noteSearch(records, user, text);
  return c.json(findEntries(moduleEntries(records, user), text).map((entry) => moduleHit(entry, text)));
});

classicSearch.post('/api/artifacts/search', async (c) => {
  const request = await checkedBody(c, { ...commonFields, filterEnrolledArtifacts: is.optional(is.flag) });
  const entries = artifactEntries(c.var.records, c.var.user).filter(
    (entry) => !request.filterEnrolledArtifacts || !isEnrolled(entry),
  );
  // No order is passed, so artefacts stay as ranked. The count covers all matches, not just the
  // page.
  const { page, total, facets } = search(entries, artifactFacets, request);
  return c.json({ results: page.map(({ answer }) => answer), filterFacets: facets, count: total });
});

classicSearch.get('/api/artifacts/enrolled', (c) => {
  // With skillId 0, the enrolled artefacts of every skill are returned.
  const skillId = Number(checkedQuery(c, { skillId: WHOLE }).skillId);
  const results = artifactEntries(c.var.records, c.var.user)
    .filter((entry) => isEnrolled(entry) && (!skillId || isOfSkill(entry, skillId)))
    .map(({ answer }) => answer);
  return c.json({ results, count: results.length });
});
