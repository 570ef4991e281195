import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { useFetch } from '@/components/lists/useFetch';
import { AppLoader } from '@/components/motion/AppLoader';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CustomTopTabBar } from '@/components/tabs/CustomTopTabBar';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { texts } from '@/language/texts';
import type { BuzzPostType } from '@/models/buzz/buzzFeed';
import { BuzzService } from '@/models/buzz/BuzzService';
import { BuzzTypes } from '@/models/codes/buzzCodes';
import type { TabProps } from '@/navigation/slots';
import { takesSidewaysDrags } from '@/platform/direction/sideways';
import { IllustrationNames } from '@/theme/IllustrationNames';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { BuzzFeedTab } from './BuzzTabItem';

const Tabs = createMaterialTopTabNavigator();

/** The tabs that a type of post may have, in their order. They go by these names in the bar too. */
const TAB_NAMES = [
  [BuzzTypes.NORMAL, 'DefaultBuzz'],
  [BuzzTypes.IDEA, 'IdeaBuzz'],
  [BuzzTypes.BLOG, 'BlogBuzz'],
] as const;

interface TypeTab {
  name: string;
  type: BuzzPostType;
}

/** The feed as one tab for each type of post that the organisation offers. */
export function MultiTypeBuzzTabItem(tab: TabProps<'MultiTypeBuzzTabTrigger'>) {
  const types = useFetch(async (signal): Promise<TypeTab[]> => {
    const offered = await BuzzService.getBuzzPostTypes({ signal });
    return TAB_NAMES.flatMap(([id, name]) => {
      const type = offered.find(({ buzzPostTypeId }) => buzzPostTypeId === id);
      return type ? [{ name, type }] : [];
    });
  });
  const { fetchingView, emptyView } = texts().buzz;

  return (
    <DataFetchAndDisplayPattern
      loadingState={types.loadingState}
      failure={types.failure}
      onRetry={types.restart}
      showFetchingMessage={() => <AppLoader text={fetchingView.loadingBuzz} />}
      showEmptyData={() => (
        <EmptyView isSVG icon={IllustrationNames.emptyBuzzPostsVIEW} text={emptyView.noBuzzText} />
      )}
      showData={() => <BuzzTypeTopTabs {...tab} types={types.data ?? []} />}
    />
  );
}

function BuzzTypeTopTabs({
  types,
  navigation: tab,
  route,
}: TabProps<'MultiTypeBuzzTabTrigger'> & { types: TypeTab[] }) {
  return (
    <Tabs.Navigator
      {...onePageInFront}
      backBehavior="none"
      pagerStyle={takesSidewaysDrags}
      screenOptions={{ sceneStyle: CommonStyles.bgColor }}
      tabBar={(bar) =>
        types.length > 1 && (
          <CustomTopTabBar
            {...bar}
            style={CommonStyles.bgColor}
            tabBarContainerStyle={CommonStyles.hideShadow}
            activeTintColor={brandOn(Theme.BACKGROUNDCOLOR)}
            inactiveTintColor={Theme.TEXTCOLORTWO}
          />
        )
      }
    >
      {types.map(({ name, type }) => (
        <Tabs.Screen key={name} name={name}>
          {({ navigation }) => (
            <BuzzFeedTab
              navigation={navigation}
              screenProps={{
                buzzType: type.buzzPostTypeId,
                buzzName: type.typeName ?? '',
                typeMeta: type.typeMeta ?? '',
              }}
              // New posts are of the normal type.
              canScrollToTop={type.buzzPostTypeId === BuzzTypes.NORMAL && route.params?.canScrollToTop}
              onScrollToTop={() => {
                tab.setParams({ canScrollToTop: false });
                navigation.navigate(name);
              }}
            />
          )}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}

const { Theme } = CurrentTheme;
