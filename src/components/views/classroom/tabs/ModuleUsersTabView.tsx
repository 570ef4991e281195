import { memo, useEffect } from 'react';
import { View } from 'react-native';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { EmptyView } from '@/components/lists/EmptyView';
import { FetchedList } from '@/components/lists/FetchedList';
import { type PageRequest, usePagedList } from '@/components/lists/usePagedList';
import { RowsPlaceholder } from '@/components/skeletons/RowsPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { useBusEvent } from '@/core/state/useBusEvent';
import { texts } from '@/language/texts';
import type { Module } from '@/models/module/Module';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { LearnerCounts } from './LearnerCounts';
import { getModuleAudienceDetail, type ModuleLearner } from './moduleTabsService';

interface Props {
  moduleData: Module;
  showOtherUserDetails?: boolean;
  showUserTitle?: boolean;
  /** The tab's own: its label reads the count from there. */
  navigation: { setParams(params: { learnersCount: number }): void };
}

/** Who takes a module. */
export function ModuleUsersTabView(props: Props) {
  const { moduleData: module, navigation, showOtherUserDetails = true, showUserTitle = true } = props;
  const list = usePagedList(
    (page: PageRequest<ModuleLearner>) => getModuleAudienceDetail(module.moduleId, page),
    { pageSize: 20, keyOf: ({ position }) => position, query: module.moduleId },
  );
  const { total } = list;
  // The user has enrolled, or a reportee.
  useBusEvent('refreshTodo', list.renew);
  useBusEvent('refreshModuleDetailsView', list.renew);

  const tellCount = useLatestCallback((learnersCount: number) => navigation.setParams({ learnersCount }));
  useEffect(() => {
    if (total !== undefined) tellCount(total);
  }, [total, tellCount]);

  const header = (
    <View>
      {showOtherUserDetails && <LearnerCounts total={total ?? 0} completed={module.completedLearnersCount} />}
      {showUserTitle && (
        <AppText role="heading" type={TextType.BOLD} style={styles.title}>
          {texts().module.usersText}
        </AppText>
      )}
      <Separator />
    </View>
  );

  return (
    <FetchedList
      list={list}
      renderItem={({ name }) => <LearnerRow name={name} />}
      ListHeaderComponent={total ? header : null}
      ItemSeparatorComponent={Separator}
      nextPageText={texts().common.fetchingView.loadingText}
      showsVerticalScrollIndicator={false}
      overScrollMode="never"
      showFetchingMessage={() => <RowsPlaceholder />}
      showEmptyData={() => (
        <EmptyView
          isSVG
          icon={IllustrationNames.usersEmptyVIEW}
          text={texts().module.emptyView.noLearnersText}
        />
      )}
    />
  );
}

const LearnerRow = memo(function LearnerRow({ name }: { name: string }) {
  return (
    <View style={styles.row}>
      <ProfileAvatar name={name} size={50} />
      <AppText type={TextType.BOLD} numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
    </View>
  );
});

const Separator = () => <View style={styles.separator} />;

const styles = AppStyleSheet.create({
  title: { marginHorizontal: 16, marginVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 8 },
  name: { flex: 1 },
  separator: { height: 1, marginHorizontal: 16, backgroundColor: CurrentTheme.Theme.BORDER6 },
});
