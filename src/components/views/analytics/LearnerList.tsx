import type { ReactElement } from 'react';
import { View } from 'react-native';

import { EmptyView } from '@/components/lists/EmptyView';
import { FailedView } from '@/components/lists/FailedView';
import { FetchedList } from '@/components/lists/FetchedList';
import type { PagedItems } from '@/components/lists/usePagedList';
import { RowsPlaceholder } from '@/components/skeletons/RowsPlaceholder';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { reportStyles } from './reportStyles';

interface Props<Learner> {
  list: PagedItems<Learner>;
  renderItem: (learner: Learner) => ReactElement;
  /** Says that they couldn't be loaded. */
  failureText?: string;
}

/** The cards of a manager's people, page by page. */
export const LearnerList = <Learner,>({
  list,
  renderItem,
  failureText = texts().peopleAnalytics.alert.failedLoadingLearners,
}: Props<Learner>) => (
  <FetchedList
    list={list}
    renderItem={renderItem}
    onEndReachedThreshold={0.7}
    ItemSeparatorComponent={Gap}
    contentContainerStyle={reportStyles.list}
    showFetchingMessage={() => <RowsPlaceholder />}
    showEmptyData={() => <NobodyFound />}
    showFailedMessage={() => <FailedView text={failureText} onRetry={list.reload} />}
  />
);

const Gap = () => <View style={reportStyles.gap} />;

export const NobodyFound = () => (
  <EmptyView isSVG icon={IllustrationNames.usersEmptyVIEW} text={texts().chat.emptyView.noUsersFoundText} />
);
