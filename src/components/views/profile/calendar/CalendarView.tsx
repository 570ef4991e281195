import { useState } from 'react';
import { View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { AppLoader } from '@/components/motion/AppLoader';
import { StackPage } from '@/components/screen/StackPage';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import type { Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AgendaPlaceholder } from './AgendaPlaceholder';
import { CalendarAgendaView } from './CalendarAgendaView';
import type { DayMap } from './calendarDays';
import { CalendarListView } from './CalendarListView';
import { useAllModules, useEnrolledModules } from './useCalendar';

const views = { CALENDAR_VIEW: 1, LIST_VIEW: 2 };

/** What the learner has to do, and could do, day by day. */
export function CalendarView({ navigation }: ScreenProps<'CalendarView'>) {
  useSecureWindow(RouteNames.CALENDAR_VIEW);
  const [currentView, setCurrentView] = useState(views.CALENDAR_VIEW);
  const isList = currentView === views.LIST_VIEW;
  const enrolled = useEnrolledModules();
  useHeader<'CalendarView'>({
    views,
    currentView,
    handleSwitch: () => setCurrentView(isList ? views.CALENDAR_VIEW : views.LIST_VIEW),
  });

  return (
    <StackPage>
      <DataFetchAndDisplayPattern
        {...enrolled}
        onRetry={enrolled.restart}
        showFetchingMessage={() =>
          isList ? (
            <WidgetPlaceholder
              widgetKey={PlaceholderViewKeys.COMPLETED_MODULES}
              horizontal={false}
              numberOfItems={8}
            />
          ) : (
            <AgendaPlaceholder />
          )
        }
        showData={() => <Days enrolled={enrolled.data ?? {}} isList={isList} navigation={navigation} />}
      />
    </StackPage>
  );
}

interface DaysProps {
  enrolled: DayMap;
  isList: boolean;
  navigation: Navigator;
}

function Days({ enrolled, isList, navigation }: DaysProps) {
  const { modules, isLoadingUpcoming } = useAllModules(enrolled);
  const View = isList ? CalendarListView : CalendarAgendaView;
  return (
    <>
      <View modules={modules} navigation={navigation} />
      {isLoadingUpcoming && <LoadingStrip />}
    </>
  );
}

const LoadingStrip = () => (
  <View style={styles.strip}>
    <AppText type={TextType.SSEMIBOLD} numberOfLines={1} style={styles.stripText}>
      {texts().calendar.loadingUpcomingModules}
    </AppText>
    <AppLoader size="small" color={onWarning} style={styles.spinner} />
  </View>
);

const { Theme } = CurrentTheme;
const onWarning = whiteIfVisibleOn(Theme.WARNING);

const styles = AppStyleSheet.create({
  strip: {
    minHeight: 35,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: Theme.WARNING,
  },
  spinner: { ...CommonStyles.noFlex, backgroundColor: Theme.TRANSPARENT },
  stripText: { flex: 1, color: onWarning },
});
