import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type ReactElement, useRef } from 'react';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { StackPage } from '@/components/screen/StackPage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CustomTopTabBar } from '@/components/tabs/CustomTopTabBar';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { texts } from '@/language/texts';
import { takesSidewaysDrags } from '@/platform/direction/sideways';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const Tabs = createMaterialTopTabNavigator();
const LONGEST_IN_HALF = 20;

interface StatusTab {
  name: string;
  title: string;
  content: () => ReactElement;
}

interface StatusChoice {
  id: number;
  label: string;
}

interface Props {
  tabs: StatusTab[];
  /** By its name. */
  firstTab?: string;
  /** What all tabs can be narrowed to, with a press on the tab in front. */
  statuses?: StatusChoice[];
  statusId?: number;
  onChooseStatus?: (status: StatusChoice) => void;
  /** One or two tabs can, unless told otherwise. */
  canSwipe?: boolean;
}

/** Lists of one kind side by side, each loaded when it is first shown, with one choice of status for all. */
export function StatusTabs({ tabs, firstTab, statuses, statusId, onChooseStatus, canSwipe }: Props) {
  const choice = useRef<ModalHandle>(null);
  // Side by side, two long titles would both lose the words in which they differ.
  const isScrolling = tabs.length > 2 || tabs.some(({ title }) => title.length > LONGEST_IN_HALF);
  return (
    <StackPage>
      <Tabs.Navigator
        {...onePageInFront}
        backBehavior="none"
        initialRouteName={tabs.some(({ name }) => name === firstTab) ? firstTab : undefined}
        pagerStyle={takesSidewaysDrags}
        screenOptions={{
          lazy: true,
          swipeEnabled: canSwipe ?? !isScrolling,
          sceneStyle: CommonStyles.bgColor,
        }}
        tabBar={(bar) => (
          <CustomTopTabBar
            {...bar}
            scrollEnabled={isScrolling}
            style={[CommonStyles.bgColor, isScrolling && styles.filling]}
            scrollViewContainerStyle={styles.filling}
            tabBarContainerStyle={CommonStyles.hideShadow}
            activeTintColor={brandOn(Theme.BACKGROUNDCOLOR)}
            inactiveTintColor={Theme.TEXTCOLORTWO}
            showDropDown={!!statuses}
            onPressDropDown={() => choice.current?.open()}
          />
        )}
      >
        {tabs.map(({ name, title, content }) => (
          <Tabs.Screen key={name} name={name} options={{ title }}>
            {content}
          </Tabs.Screen>
        ))}
      </Tabs.Navigator>
      {statuses && (
        <DropDownModal
          ref={choice}
          accessibilityLabel={texts().filter.statusText}
          data={statuses}
          displayValueKey="label"
          activeId={statusId}
          onItemSelect={(status) => {
            onChooseStatus?.(status);
            choice.current?.close();
          }}
        />
      )}
    </StackPage>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({ filling: { flexGrow: 1 } });
