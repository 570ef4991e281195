import { memo } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppModal } from '@/components/dialogs/AppModal';
import { FetchedList } from '@/components/lists/FetchedList';
import { usePagedList } from '@/components/lists/usePagedList';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { BACKDROP_COLOR, popUpStyles } from '@/components/views/home/popups/popUpStyles';
import { moment } from '@/core/base/dates';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { DeclaredPieces } from '@/navigation/slots';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { fetchEnrolledReportees, type Reportee, type ReporteesEventData } from './reporteesService';

const PAGE_SIZE = 25;

/** The people who were newly placed under a manager. */
export function EnrolledReporteesModal({
  ref,
  eventData = {},
  backButtonClose = true,
  onClose,
}: DeclaredPieces['EnrolledReporteesModal']) {
  const title = titleOf(eventData);
  return (
    <AppModal
      ref={ref}
      accessibilityLabel={title}
      backButtonClose={backButtonClose}
      backdropColor={BACKDROP_COLOR}
      style={[popUpStyles.largeBox, styles.box]}
    >
      <AppText
        role="heading"
        type={TextType.MBOLD}
        numberOfLines={2}
        style={[popUpStyles.title, styles.title]}
      >
        {title}
      </AppText>
      <ReporteeTable mappedOn={eventData.mappedOn ?? ''} />
      <View style={popUpStyles.footer}>
        <AppButton buttonNeutral title={texts().common.closeText} onPress={() => onClose()} />
      </View>
    </AppModal>
  );
}

function titleOf({ title, mappedOn }: ReporteesEventData) {
  if (title) return title;
  const date = mappedOn && moment(mappedOn).locale('en').format('D MMMM YYYY');
  return stringTemplateParser(texts().peopleAnalytics.enrolledReportees, { date });
}

function ReporteeTable({ mappedOn }: { mappedOn: string }) {
  const list = usePagedList<Reportee>((page) => fetchEnrolledReportees(mappedOn, page), {
    pageSize: PAGE_SIZE,
    keyOf: ({ userName }) => userName,
    query: mappedOn,
  });
  const { peopleAnalytics, common } = texts();
  const { loadingText } = common.fetchingView;

  return (
    <View style={CommonStyles.flex}>
      {list.items.length > 0 && (
        <Row isHeader userName={peopleAnalytics.userId} userFullName={peopleAnalytics.userName} />
      )}
      <FetchedList
        list={list}
        renderItem={({ userName, userFullName }) => <Row userName={userName} userFullName={userFullName} />}
        onEndReachedThreshold={0.1}
        nextPageText={loadingText}
        showFetchingMessage={() => <AppLoader text={loadingText} style={popUpStyles.loader} />}
      />
    </View>
  );
}

const Row = memo(function Row({ userName, userFullName, isHeader }: Reportee & { isHeader?: boolean }) {
  const type = isHeader ? TextType.BOLD : TextType.NORMAL;
  return (
    <View style={[styles.row, isHeader && styles.header]}>
      <AppText type={type} numberOfLines={2} style={styles.narrow}>
        {userName}
      </AppText>
      <AppText type={type} numberOfLines={2} style={styles.wide}>
        {userFullName}
      </AppText>
    </View>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { height: 600 },
  title: { margin: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: Theme.BORDER6,
  },
  header: { backgroundColor: Theme.GREY6 },
  narrow: { width: '30%', paddingEnd: 8 },
  wide: { width: '70%' },
});
