import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useRef } from 'react';
import { View } from 'react-native';

import { FloatingButton } from '@/components/buttons/FloatingButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { EmptyView } from '@/components/lists/EmptyView';
import { FetchedList } from '@/components/lists/FetchedList';
import { LoadingState } from '@/components/lists/LoadingState';
import { GifAssets } from '@/components/motion/GifAssets';
import { outlines } from '@/components/skeletons/outlines';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { exploreColumns } from '@/components/views/modules/cards/exploreCardSize';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { Navigator } from '@/core/navigateTo';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';
import { Lottie } from '@/platform/motion/Lottie';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { LearningContentCard } from './LearningContentCard';
import { LearningContentFilterBar } from './LearningContentFilterBar';
import { isLocked, type LearningContentSearch } from './learningContentState';
import { LearningContentTypeChips } from './LearningContentTypeChips';
import { getTotalPreAppliedFilterCount } from './LearningContentUtils';
import { navigateToContentDetail } from './navigateToContentDetail';
import { SearchFeedbackModal } from './SearchFeedbackModal';
import type { LearningItem } from './searchServiceTypes';
import { useLearningContent } from './useLearningContent';

interface LearningContentListViewProps extends LearningContentSearch {
  navigation: Navigator;
}

/** What the search service finds for one search: modules and artifacts in one grid. */
export function LearningContentListView(props: LearningContentListViewProps) {
  const { navigation, searchText, newSearchParam, additionalNewSearchParam, disabledSelectedFilter } = props;
  const search = { searchText, newSearchParam, additionalNewSearchParam, disabledSelectedFilter };
  const { state, list, applyFilters, sortBy, showOnly } = useLearningContent(search);
  const grid = useRef<FlashListRef<LearningItem>>(null);
  const feedback = useRef<ModalHandle>(null);

  const open = useLatestCallback((item: LearningItem) => void navigateToContentDetail(item, navigation));
  const renderCard = useCallback(
    (item: LearningItem) => <LearningContentCard rowData={item} navigateToContentDetail={open} />,
    [open],
  );

  return (
    <View style={styles.page}>
      {!state.isFirstLanding && (
        <LearningContentTypeChips {...state.contentCount} chosen={state.type} onChoose={showOnly} />
      )}
      <View style={styles.body}>
        <FetchedList
          ref={grid}
          nestedScrollEnabled
          list={list}
          renderItem={renderCard}
          numColumns={exploreColumns()}
          contentContainerStyle={styles.grid}
          keyboardDismissMode="on-drag"
          showFetchingMessage={() => (state.isFirstLanding ? <SearchLoadingImage /> : <Skeleton />)}
          showEmptyData={() => <NothingFound />}
        />
        {list.loadingState === LoadingState.FETCHED_AND_AVAILABLE && (
          <FloatingButton
            label={texts().common.feedbackInputLabel}
            glyph={AppImages.chatUnfilledSVG}
            onPress={() => feedback.current?.open()}
          />
        )}
      </View>
      <LearningContentFilterBar
        state={state}
        isShown={!state.isFirstLanding && list.loadingState !== LoadingState.FETCHING}
        canClear={
          !isLocked(search) || state.filterCount > getTotalPreAppliedFilterCount(newSearchParam?.filters)
        }
        onSort={sortBy}
        onApply={(categories) => {
          grid.current?.scrollToOffset({ offset: 0, animated: false });
          applyFilters(categories);
        }}
      />
      <SearchFeedbackModal ref={feedback} />
    </View>
  );
}

function SearchLoadingImage() {
  return (
    <WaitingView testID="loading-search-image" style={styles.centre}>
      <Lottie source={GifAssets.Searching} autoPlay loop style={styles.searching} />
    </WaitingView>
  );
}

function Skeleton() {
  const columns = exploreColumns();
  return (
    <WidgetPlaceholder
      widgetKey={DashboardWidgetKeys.CONTENT_COLLECTION}
      horizontal={false}
      numberOfColumns={columns}
      numberOfItems={columns === 3 ? 16 : 8}
    />
  );
}

function NothingFound() {
  return (
    <EmptyView
      isSVG
      icon={IllustrationNames.emptySearchRevamp}
      text={texts().common.emptyView.noResultFound}
      textType={TextType.MBOLD}
      descriptionText={texts().learningContent.searchAnotherWord}
    />
  );
}

const styles = AppStyleSheet.create({
  page: { flex: 1, backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR },
  body: { flex: 1 },
  // The last cards can be scrolled clear of the floating button.
  grid: { ...outlines.list, paddingBottom: 65 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  searching: { width: 210, height: 214 },
});
