import { useState } from 'react';
import { View } from 'react-native';
import { type Route, TabView } from 'react-native-tab-view';

import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { isRTL } from '@/platform/direction/direction';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { SimpleTabView } from './SimpleTabView';
import { TabViewBar } from './TabViewBar';
import type { TopTabOptions } from './topTabTypes';

const { Theme } = CurrentTheme;
const routesOf = (...titles: string[]) => titles.map((title) => ({ key: title, title }));
const simpleTabsOf = (...texts: string[]) =>
  texts.map((text, index) => ({ index, text, toRender: <Page title={text} /> }));

export function TabsGallery() {
  return (
    <>
      <Specimen title="Sharing the width" layout="bleed">
        <Pages routes={routesOf('Pending (1234)', 'Completed', 'Teilnahmebescheinigungen')} />
      </Specimen>

      <Specimen title="Scrolling" layout="bleed">
        <Pages
          scrollEnabled
          routes={routesOf(
            'All',
            'Self Paced',
            'Präsenzveranstaltungen',
            'Live',
            'Videos',
            'Podcasts',
            'Articles',
          )}
        />
      </Specimen>

      <Specimen title="Glyphs and a drop-down" layout="bleed">
        <Pages
          showDropDown
          onPressDropDown={() => showNotice({ text: 'Drop-down', duration: 'short' })}
          routes={[
            { key: 'mine', title: 'For me', icon: AppImages.bookSVG },
            { key: 'team', title: 'For my team', icon: AppImages.teamsUnfilledSVG },
          ]}
        />
      </Specimen>

      <Specimen title="Pills" layout="bleed">
        <Pages
          scrollEnabled
          hideBorderStyle
          inactiveTintColor={Theme.NEUTRALCOLOR}
          activeTintColor={Theme.WHITE}
          gradientColors={[Theme.PRIMARYCOLOR, Theme.PRIMARYCOLOR]}
          scrollViewContainerStyle={styles.pills}
          tabBarItemStyle={styles.pill}
          inActiveStyle={styles.otherPill}
          routes={routesOf('All', 'In Progress', 'Not Started', 'Completed', 'Overdue')}
        />
      </Specimen>

      <Specimen title="Inside a page" layout="bleed">
        <View style={styles.frame}>
          <SimpleTabView tabsAlignCenter tabs={simpleTabsOf('Score Card', 'Questions')} />
        </View>
        <View style={styles.frame}>
          <SimpleTabView
            tabs={simpleTabsOf('Informationen', 'Diskussionsbeiträge (1234)', 'Weiterbildungsangebote')}
          />
        </View>
      </Specimen>
    </>
  );
}

function Pages({ routes, ...options }: { routes: Route[] } & Partial<TopTabOptions>) {
  const [index, setIndex] = useState(0);
  return (
    <View style={styles.frame}>
      <TabView
        navigationState={{ index, routes }}
        direction={isRTL() ? 'rtl' : 'ltr'}
        onIndexChange={setIndex}
        renderScene={({ route }) => <Page title={route.title} />}
        renderTabBar={(props) => (
          <TabViewBar
            {...props}
            activeTintColor={Theme.PRIMARYCOLOR}
            inactiveTintColor={Theme.TEXTCOLORTWO}
            {...options}
          />
        )}
      />
    </View>
  );
}

function Page({ title }: { title?: string }) {
  return (
    <View style={styles.page}>
      <AppText type={TextType.SNORMAL}>{`The page of “${title}”`}</AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  frame: { height: 96 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.PALEGREY },
  pills: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  pill: { borderRadius: 20, borderWidth: 1, borderColor: Theme.PRIMARYCOLOR },
  otherPill: { borderColor: Theme.SILVER },
});
