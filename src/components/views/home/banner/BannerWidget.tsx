import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useFetch } from '@/components/lists/useFetch';
import { Pager } from '@/components/pager/Pager';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { DASHBOARD_BOTTOM_MARGIN } from '@/components/styles/CommonStyles';
import { ComponentType } from '@/components/touch/automationIds';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { DashboardWidgetProps } from '@/navigation/slots';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { checkUserEnrollmentForModules, handleOnClickBannerText } from './bannerActions';
import { BannerPage } from './BannerPage';
import { getBanners } from './getBanners';

const TURN_EVERY_MS = 5000;

export function BannerWidget({ navigation, generateAutomationId }: DashboardWidgetProps) {
  const [banners] = useState(getBanners);
  const { data: modules = [] } = useFetch((signal) => checkUserEnrollmentForModules(banners, signal));
  const isFocused = useIsFocused();
  if (banners.length === 0) return null;

  const nameOf = (index: number) =>
    stringTemplateParser(texts().common.pageOfTotal, {
      index: index + 1,
      total: banners.length,
    });

  return (
    <Pager
      testID={generateAutomationId(1705988933214, ComponentType.BANNER_WIDGET)}
      items={banners}
      loop
      turnEveryMs={isFocused ? TURN_EVERY_MS : undefined}
      activeDotColor={brandOn(Theme.BACKGROUNDCOLOR)}
      style={styles.carousel}
      renderPage={(banner, { index }) => (
        <BannerPage
          banner={banner}
          nameWithoutText={nameOf(index)}
          onPress={(action) => handleOnClickBannerText(action, modules, navigation)}
        />
      )}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  carousel: { height: 300, marginBottom: DASHBOARD_BOTTOM_MARGIN },
});
