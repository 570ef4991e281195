import { ModuleFilterHelper } from '@/components/filters/ModuleFilterHelper';
import { ITEM_HEIGHT } from '@/components/views/modules/cards/exploreCardSize';
import { objectsIn } from '@/core/base/json';
import { useBusEvent } from '@/core/state/useBusEvent';
import { texts } from '@/language/texts';
import { Artifact } from '@/models/artifact/Artifact';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { filterKeys, getArtifactFilterCategories } from './artifactFacets';
import { FacetFilterBar, useFacetFilter } from './FacetFilterBar';
import { fetchArtefactForSkill } from './fetchArtefactForSkill';
import { CountLine, ResultsBody, showsFilterBar } from './ResultsBody';
import { type ResultsHost, useResultsTitle } from './ResultsHost';
import { type ArtifactSearchRequest, getArtifactSearchResults } from './SearchApi';
import { useSearchPages } from './useSearchPages';

interface ArtifactsSearchResultViewProps {
  /** Its title is set to "Articles (3)". */
  navigation: ResultsHost;
  searchText?: string;
  skillId?: number | string;
  canShowSkillName?: boolean;
  filterEnrolledArtifacts?: boolean;
  isFromAddSkill?: boolean;
  /** No search: all artifacts of the skill that the learner is enrolled in, filtered on the device. */
  isFetchArtefact?: boolean;
  isInColumn?: boolean;
}

const SKILL_TAG_HEIGHT = 40;

/** The articles, videos and podcasts that match a text. Fills a parent that has a height. */
export function ArtifactsSearchResultView(props: ArtifactsSearchResultViewProps) {
  const { navigation, searchText = '', skillId, canShowSkillName = false, isFetchArtefact } = props;
  const filter = useFacetFilter();
  const query = {
    stringParameter: searchText.trim(),
    filters: filter.selectedFacets,
    skillId,
    filterEnrolledArtifacts: props.filterEnrolledArtifacts,
  };
  const ask = (request: ArtifactSearchRequest, signal: AbortSignal) =>
    isFetchArtefact ? fetchArtefactForSkill(skillId ?? 0, signal) : getArtifactSearchResults(request, signal);

  const list = useSearchPages(
    async (range, signal) => {
      const { results, filterFacets, count } = await ask({ ...query, ...range }, signal);
      const rows = objectsIn(results).map((record) => new Artifact(record));
      const hasMore = !isFetchArtefact && rows.length >= range.pageSize;
      return { rows, total: count ?? 0, facets: filterFacets, hasMore };
    },
    isFetchArtefact ? { skillId } : query,
  );
  const { rows = [], skipCount = 0 } = list;
  useBusEvent('refreshSearchResults', list.renew);

  const filtered =
    isFetchArtefact && filter.isInUse
      ? ModuleFilterHelper.getFilteredModules(filter.applied, rows, filterKeys).modules
      : undefined;
  const total = filtered?.length ?? list.total ?? 0;
  useResultsTitle(navigation, 'artifacts', { ...list, total });

  return (
    <>
      <ResultsBody
        // Another filter starts at the top.
        key={JSON.stringify(filter.selectedFacets)}
        status={list}
        countLine={
          searchText !== '' && <CountLine showing={rows.length} total={total} searchText={searchText} />
        }
        empty={isFetchArtefact ? noneInSkill() : undefined}
        isFiltered={filter.isInUse}
        modules={filtered ?? rows}
        navigation={navigation}
        viewSource={Artifact.ViewSource.SEARCH}
        skillId={skillId === undefined ? undefined : Number(skillId)}
        canShowSkillName={canShowSkillName}
        isFromAddSkill={props.isFromAddSkill}
        isInColumn={props.isInColumn}
        itemContainerStyle={{ height: ITEM_HEIGHT - (canShowSkillName ? 0 : SKILL_TAG_HEIGHT) }}
        nextPage={list.nextPage}
        onEndReached={list.loadMore}
      />
      <FacetFilterBar
        filter={filter}
        facets={list.facets}
        toCategories={getArtifactFilterCategories}
        fetchFacets={async (filters, signal) =>
          (await ask({ ...query, filters, pageSize: 0, skipCount }, signal)).filterFacets
        }
        showsBar={showsFilterBar(list, filter.isInUse)}
      />
    </>
  );
}

const noneInSkill = () => ({
  text: texts().artifact.emptyView.noArtefactAvailable,
  icon: IllustrationNames.moduleEmptyVIEW,
});
