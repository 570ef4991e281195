import { memo, useState } from 'react';
import { View } from 'react-native';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { showNotice } from '@/components/notice/showNotice';
import { AppSearchBar } from '@/components/search/AppSearchBar';
import { outlines } from '@/components/skeletons/outlines';
import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { IsShimmering } from '@/components/skeletons/ShimmerView';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, EMPTY_VIEW_FONT_ICON_SIZE } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { RequestError } from '@/core/http/RequestError';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { BottomUpList } from './BottomUpList';
import { DataFetchAndDisplayPattern } from './DataFetchAndDisplayPattern';
import { EmptyView } from './EmptyView';
import { FetchedList } from './FetchedList';
import { LoadingState } from './LoadingState';
import { NextPageFooter } from './NextPageFooter';
import { type PageRequest, usePagedList } from './usePagedList';

const SOURCES = ['Answers', 'Slow', 'Empty', 'Fails', 'Offline', 'Page 2 fails'] as const;
type Source = (typeof SOURCES)[number];

const TITLES = [
  'Safe lifting at work',
  'Arbeitsschutzunterweisung für Führungskräfte im Außendienst',
  'Data privacy',
];
const MODULES = Array.from({ length: 45 }, (_, id) => ({ id, title: TITLES[id % TITLES.length]! }));
type Module = (typeof MODULES)[number];

async function loadPage(source: Source, search: string, { offset, limit }: PageRequest<Module>) {
  await new Promise((resolve) => setTimeout(resolve, source === 'Slow' ? 3000 : 400));
  if (source === 'Offline') throw new RequestError('offline');
  if (source === 'Fails' || (source === 'Page 2 fails' && offset > 0)) throw new RequestError('refused');
  const all = source === 'Empty' ? [] : MODULES.filter(({ title }) => title.includes(search));
  return { items: all.slice(offset, offset + limit), total: all.length };
}

export function ListsGallery() {
  const [source, setSource] = useState<Source>('Answers');
  const [columns, setColumns] = useState(1);
  const [search, setSearch] = useState<string>();
  const list = usePagedList<Module>((request) => loadPage(source, search ?? '', request), {
    query: [source, search],
    pageSize: 10,
    keyOf: ({ id }) => id,
  });

  return (
    <IsShimmering value>
      <Specimen title="The list's source" layout="row">
        {SOURCES.map((name) => (
          <AppButton
            key={name}
            buttonNeutral
            title={name}
            type={name === source ? ButtonTypes.DEFAULT : ButtonTypes.INFO}
            onPress={() => setSource(name)}
          />
        ))}
        <AppButton buttonNeutral title="Columns" onPress={() => setColumns(3 - columns)} />
        <AppButton
          buttonNeutral
          title="Header"
          onPress={() => setSearch(search === undefined ? '' : undefined)}
        />
      </Specimen>
      <Specimen title={`Page by page: ${list.items.length} of ${list.total ?? '…'}`} layout="bleed">
        <View style={styles.frame}>
          <FetchedList
            testID="paged-list"
            list={list}
            numColumns={columns}
            nestedScrollEnabled
            contentContainerStyle={outlines.list}
            renderItem={renderModule}
            ListHeaderComponent={
              search === undefined ? null : (
                <View style={outlines.place}>
                  <AppSearchBar
                    value=""
                    placeholderText="Search modules"
                    onSubmit={setSearch}
                    onClear={() => setSearch('')}
                  />
                </View>
              )
            }
            showFetchingMessage={() => (
              <WidgetPlaceholder
                widgetKey={PlaceholderViewKeys.COMPLETED_MODULES}
                horizontal={false}
                numberOfColumns={columns}
                numberOfItems={6}
              />
            )}
            showEmptyData={() => (
              <EmptyView
                isSVG
                icon={IllustrationNames.emptySearchView}
                text="Nothing completed yet"
                descriptionText="What you finish will be kept here."
              />
            )}
          />
        </View>
      </Specimen>
      <Specimen title="The foot: next page on its way, failed, offline" layout="bleed">
        <NextPageFooter nextPage="loading" loadingText="Loading more modules" />
        <NextPageFooter nextPage="broken" />
        <NextPageFooter nextPage="offline" />
      </Specimen>
      {Object.entries(LoadingState).map(([name, state]) => (
        <Specimen key={name} title={`By default: ${name}`}>
          <DataFetchAndDisplayPattern
            loadingState={state}
            onRetry={state === LoadingState.FAILED ? list.reload : undefined}
            showData={() => <AppText>The content</AppText>}
          />
        </Specimen>
      ))}
      <Specimen title="Empty, with a glyph">
        <EmptyView
          fontIcon
          icon={AppImages.searchSVG}
          size={EMPTY_VIEW_FONT_ICON_SIZE}
          text="No result found"
        />
      </Specimen>
      <Specimen title="Empty, with a small icon">
        <EmptyView isSVG icon={IllustrationNames.notificationEmptyVIEW} text="No notifications" />
      </Specimen>
      <Specimen title="BottomUpList">
        <View style={styles.bottomUp}>
          <BottomUpList
            data={MODULES}
            keyOf={({ id }) => id}
            renderItem={({ id, title }) => <AppText style={styles.line}>{`${id + 1} ${title}`}</AppText>}
          />
        </View>
      </Specimen>
    </IsShimmering>
  );
}

const renderModule = (module: Module) => <ModuleRow {...module} />;

const ModuleRow = memo(function ModuleRow({ id, title }: Module) {
  return (
    <AppTouchable
      style={[outlines.card, outlines.place, outlines.row]}
      onPress={() => showNotice({ text: `Opens module ${id + 1}` })}
    >
      <ThumbnailImage source={AppImages.placeholderImage} style={outlines.thumbnail} />
      <View style={CommonStyles.flex}>
        <AppText type={TextType.BOLD} numberOfLines={2}>
          {title}
        </AppText>
        <AppText type={TextType.SNORMAL}>{`Module ${id + 1}`}</AppText>
      </View>
    </AppTouchable>
  );
});

const styles = AppStyleSheet.create({
  frame: { height: 480, borderTopWidth: 1, borderBottomWidth: 1, borderColor: CurrentTheme.Theme.PALEGREY },
  bottomUp: { height: 200 },
  line: { padding: 12 },
});
