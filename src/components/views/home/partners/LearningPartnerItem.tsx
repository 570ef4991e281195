import { View } from 'react-native';

import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { parseObject } from '@/core/base/json';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { MoocProviders } from '@/models/partners/MoocProviders';
import { SearchFacetFields, SearchViewUtils } from '@/models/search/searchFacets';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { LearningPartner } from './partnerService';

const AGGREGATOR = 'aggregator_id';

interface Props {
  partner: LearningPartner;
  navigation: Navigator;
}

export function LearningPartnerItem({ partner, navigation }: Props) {
  const { terms } = texts();
  const count = partner.moduleCount ?? 0;
  const term = count === 1 ? terms.module : terms.modules;

  return (
    <AppTouchable
      disabled={!partner.partnerKeyword}
      style={[outlines.card, outlines.place, outlines.partner]}
      onPress={() => navigateTo(navigation, RouteNames.SEARCH_VIEW, searchFor(partner))}
    >
      <ThumbnailImage
        source={{ uri: getLearningPartnerSpecificLogo(partner) }}
        thumbnail={AppImages.placeholderImage}
        resizeMode="contain"
        backgroundColor={CurrentTheme.Theme.WHITE}
        accessibilityLabel={partner.partnerName ?? undefined}
        style={outlines.widePicture}
      />
      <View style={styles.words}>
        <AppText type={TextType.BOLD} numberOfLines={3}>
          {partner.partnerCaption}
        </AppText>
        <TagView text={`${count} ${term}`} />
      </View>
    </AppTouchable>
  );
}

function getLearningPartnerSpecificLogo({ partnerId, imageUrl }: LearningPartner) {
  const { Partners, LearningPartnerLogos: logos } = MoocProviders;
  const name = (Object.keys(logos) as (keyof typeof logos)[]).find((each) => Partners[each] === partnerId);
  return name ? logos[name] : (imageUrl ?? '');
}

/** An aggregator offers the courses of other providers, so it is searched by its number, not its name. */
function searchFor({ partnerId, partnerName, partnerKeyword, searchFilter }: LearningPartner) {
  const isAggregator = parseObject(searchFilter)?.fieldName === AGGREGATOR;
  const filters = SearchViewUtils.createFilterParameter(
    SearchFacetFields.PROVIDER,
    partnerName?.toLowerCase() ?? '',
  );
  return {
    newSearchParam: isAggregator ? {} : { filters, searchParam: '' },
    additionalNewSearchParam: isAggregator
      ? { field: AGGREGATOR, value: String(partnerId ?? -1), type: 'exact' }
      : undefined,
    disabledSelectedFilter: false,
    canDelayRender: true,
    triggerAutomaticSearch: true,
    searchText: ApplicationConfiguration.isPazijexSearchEnabled ? '' : partnerKeyword,
  };
}

const styles = AppStyleSheet.create({
  words: { flexGrow: 1, justifyContent: 'space-between', gap: 8, padding: 12 },
});
