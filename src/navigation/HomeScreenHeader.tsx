import { DrawerActions } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import { RouteNames } from '@/core/tables/routeNames';
import type { RouteParams } from '@/core/tables/routeParams';
import { texts } from '@/language/texts';
import { useLanguage } from '@/language/useLanguage';
import { AppImages } from '@/theme/AppImages';

import { renderLeaderBoardRuleBookButton } from './headers/headerButtons';
import { FullSearchBar } from './homeHeader/FullSearchBar';
import { HomeActions } from './homeHeader/HomeActions';
import { NotificationBell } from './homeHeader/NotificationBell';
import { useHeaderIconId } from './homeHeader/useHeaderIconId';
import { HEADER_HEIGHT, HeaderButton, ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';
import { SwitchHeaderTabs, type SwitchRoute } from './SwitchHeaderTabs';
import { tabTitle } from './tabTable';

export const HomeScreenHeaderHeight = HEADER_HEIGHT;

interface Props {
  navigation: Navigator;
  routeName: BottomTabName | typeof RouteNames.JOURNEY_TAB_TRIGGER;
  headerBackground?: string;
  /** The header lies over a banner, and leaves its title out. */
  isBannerAvailable?: boolean;
}

/** The header of the screens behind the bottom tabs. */
export const HomeScreenHeader = memo(function HomeScreenHeader(props: Props) {
  const { navigation, headerBackground } = props;
  useLanguage();
  const menuButton = (
    <HeaderButton
      glyph={AppImages.menuSVG}
      label={texts().drawer.menu}
      testID={useHeaderIconId('1705503986063')}
      onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
    />
  );

  return (
    // Only what stands on the bar fades in: a bar that came out of the white would flash at each new tab.
    <View style={!headerBackground && CommonStyles.headerStyle}>
      <AppView animate animation="fadeIn" duration={250} easing="ease-in-out">
        <ScreenHeader
          titleSize="extraLarge"
          start={menuButton}
          style={!!headerBackground && { backgroundColor: headerBackground }}
          {...contentOf(props)}
        />
      </AppView>
    </View>
  );
});

function contentOf(props: Props): ScreenHeaderProps {
  const { navigation, routeName } = props;
  if (routeName === RouteNames.HOME_TAB_TRIGGER) {
    return ApplicationConfiguration.canShowFullSearchBar
      ? {
          children: <FullSearchBar navigation={navigation} />,
          end: <NotificationBell navigation={navigation} />,
        }
      : { ...centreOf(props), end: <HomeActions navigation={navigation} /> };
  }
  if (routeName !== RouteNames.LEADERBOARD_TAB_TRIGGER) return centreOf(props);

  const end = renderLeaderBoardRuleBookButton(navigation);
  if (!ApplicationConfiguration.isContestEnabled) return { ...centreOf(props), end };
  return {
    children: (
      <SwitchHeaderTabs routes={leaderboardRoutes()} activeName="leaderboard" navigation={navigation} />
    ),
    end,
  };
}

function centreOf({ routeName, isBannerAvailable }: Props): ScreenHeaderProps {
  if (ApplicationConfiguration.canShowTopHeaderImage)
    return { children: <Picture source={AppImages.topHeader} resizeMode="contain" style={styles.picture} /> };
  if (isBannerAvailable) return {};
  return {
    title: routeName === RouteNames.JOURNEY_TAB_TRIGGER ? texts().module.myJourneys : tabTitle(routeName),
  };
}

const leaderboardRoutes = (): SwitchRoute[] => [
  { name: 'leaderboard', label: texts().leaderBoard.title },
  {
    name: 'badges',
    label: texts().contest.title,
    onPress: (navigation) => navigateTo(navigation, RouteNames.CONTEST_VIEW),
  },
];

/** Whether the tab navigator draws the header above a tab. The dashboard draws its own, over its banner. */
export function isHomeHeaderShown(tab: BottomTabName, params: RouteParams['HomeScreen']) {
  const isDashboard = tab === RouteNames.HOME_TAB_TRIGGER && ApplicationConfiguration.isDashboardView;
  return !isDashboard && !params?.hideHeader && !AppConfig.isZujutom();
}

const styles = AppStyleSheet.create({
  picture: { flexShrink: 1, width: 80, height: HEADER_HEIGHT },
});
