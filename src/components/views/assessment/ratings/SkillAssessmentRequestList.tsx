import { useRef } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { PagedList } from '@/components/lists/PagedList';
import { outlines } from '@/components/skeletons/outlines';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { AssessmentRequestRow } from './AssessmentRequestRow';
import { AssessmentRequestSortSheet } from './AssessmentRequestSortSheet';
import type { ReporteeAssessmentRequest } from './ReporteeSkillAssessments';
import { type RequestListKind, useAssessmentRequests } from './useAssessmentRequests';

interface Props {
  kind: RequestListKind;
  openingId?: ReporteeAssessmentRequest['id'];
  open: (request: ReporteeAssessmentRequest) => void;
}

export function SkillAssessmentRequestList({ kind, openingId, open }: Props) {
  const { status, requests, isGrowing, loadMore, sort, sortBy } = useAssessmentRequests(kind);
  const sortSheet = useRef<ModalHandle>(null);
  const { common, mySkills, notification, filter } = texts();

  return (
    <>
      <DataFetchAndDisplayPattern
        loadingState={status.loadingState}
        failure={status.failure}
        onRetry={status.reload}
        showFetchingMessage={() => (
          <WidgetPlaceholder
            widgetKey={DashboardWidgetKeys.MY_REPORTEES}
            horizontal={false}
            isPage
            numberOfItems={6}
          />
        )}
        showEmptyData={() => (
          <EmptyView
            isSVG
            icon={IllustrationNames.noAssessmentRequest}
            text={common.emptyView.noRequestFound}
            textType={TextType.MBOLD}
            descriptionText={kind === 'all' ? mySkills.emptyRequestDescription : mySkills.noPendingRequest}
          />
        )}
        showData={() => (
          <>
            <View style={CommonStyles.flex}>
              <PagedList
                data={requests}
                keyOf={keyOf}
                renderItem={(request) => (
                  <AssessmentRequestRow
                    request={request}
                    isOpening={request.id === openingId}
                    onPress={open}
                  />
                )}
                onRefresh={status.reload}
                onEndReached={() => void loadMore()}
                nextPage={isGrowing ? 'loading' : undefined}
                contentContainerStyle={outlines.page}
              />
            </View>
            <SafeAreaView edges={['bottom']} style={[CommonStyles.shadowView, styles.bar]}>
              <AppTouchable style={styles.action} onPress={() => sortSheet.current?.open()}>
                <Glyph name={AppImages.sort_new} size={18} color={brand} />
                <AppText type={TextType.SEMIBOLD} style={styles.actionText}>
                  {filter.sortTitle}
                </AppText>
              </AppTouchable>
              <AppTouchable disabled={!sort} style={styles.action} onPress={() => sortBy()}>
                <AppText type={TextType.SEMIBOLD} style={sort ? styles.actionText : styles.restingText}>
                  {notification.clearAll}
                </AppText>
              </AppTouchable>
            </SafeAreaView>
          </>
        )}
      />
      <AssessmentRequestSortSheet ref={sortSheet} sort={sort} onApply={sortBy} />
    </>
  );
}

const keyOf = ({ id }: ReporteeAssessmentRequest) => id;

const { Theme } = CurrentTheme;
const brand = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', backgroundColor: Theme.WHITE },
  action: {
    minHeight: TOUCH_TARGET + 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
  },
  actionText: { color: brand },
  restingText: { color: Theme.LIGHTGREY3 },
});
