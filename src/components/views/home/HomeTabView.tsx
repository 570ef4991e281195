import { useState } from 'react';
import { View } from 'react-native';

import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { useBusEvent } from '@/core/state/useBusEvent';
import { useWordingRevision } from '@/language/useLanguage';
import type { TabProps } from '@/navigation/slots';

import { DashboardView } from './dashboard/DashboardView';
import { HomeViewModals } from './popups/HomeViewModals';
import { HomeTopTabs } from './tabs/HomeTopTabs';
import { useHomeDuties } from './useHomeDuties';

/** The screen on which a signed-in user lands. */
export function HomeTabView({ navigation, route }: TabProps<'HomeTabTrigger'>) {
  useSecureWindow(route.name);
  useHomeDuties({ navigation, route });
  const [codePushAvailable, setCodePushAvailable] = useState(AppConfig.getCodePushAvailability);
  useBusEvent('homeviewmodals:enable', () => setCodePushAvailable(false));
  // The texts of a weak line may come while home is open.
  const wording = useWordingRevision();

  return (
    <View style={CommonStyles.flex}>
      {ApplicationConfiguration.isDashboardView ? (
        <DashboardView key={wording} navigation={navigation} route={route} />
      ) : (
        <View testID="home-tab" style={CommonStyles.flex}>
          <HomeTopTabs />
        </View>
      )}
      {!codePushAvailable && <HomeViewModals navigation={navigation} />}
    </View>
  );
}
