import { useReducer } from 'react';
import { ScrollView, View } from 'react-native';

import { AppRefreshControl } from '@/components/lists/AppRefreshControl';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { READING_WIDTH } from '@/components/styles/CommonStyles';
import { useBusEvent } from '@/core/state/useBusEvent';
import { useLanguage } from '@/language/useLanguage';
import { slots, type TabProps } from '@/navigation/slots';

import { getDashboardWidgets } from './getDashboardWidgets';

/** The organisation's dashboard: its widgets, in its order. */
export function HomeTabView({ navigation, route }: TabProps<'HomeTabTrigger'>) {
  // A refresh makes every widget anew, and each loads again.
  const [round, refresh] = useReducer((count: number) => count + 1, 0);
  useBusEvent('refreshDashboardView', refresh);
  useSecureWindow(route.name);
  useLanguage();

  return (
    <ScrollView testID="home-tab" refreshControl={<AppRefreshControl onRefresh={refresh} />}>
      <View key={round} style={styles.page}>
        {getDashboardWidgets().map(({ key, title }) => {
          const Widget = slots.widgets[key]?.();
          return Widget && <Widget key={key} title={title} navigation={navigation} />;
        })}
      </View>
    </ScrollView>
  );
}

const styles = AppStyleSheet.create({
  page: { width: '100%', maxWidth: READING_WIDTH, alignSelf: 'center', paddingVertical: 8 },
});
