import { ScrollView, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { brandOn, quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { underline } from './underline';
import { useFocusedTabInView } from './useFocusedTabInView';

interface Props {
  tabs: { index: number; text: string }[];
  activeIndex: number;
  onChoose: (index: number) => void;
  tabsAlignCenter?: boolean;
}

/** The row of a `SimpleTabView`, also for a page that lays its tabs' content out itself. */
export function SimpleTabStrip({ tabs, activeIndex, onChoose, tabsAlignCenter }: Props) {
  const indices = tabs.map((tab) => tab.index);
  const { stripProps, measureTab } = useFocusedTabInView(indices, indices.indexOf(activeIndex));

  return (
    <View role="tablist" style={CommonStyles.readingColumn}>
      <ScrollView {...stripProps} contentContainerStyle={[styles.strip, tabsAlignCenter && styles.centred]}>
        {tabs.map(({ index, text }) => {
          const isActive = index === activeIndex;
          return (
            <AppTouchable
              key={index}
              role="tab"
              aria-selected={isActive}
              style={styles.tab}
              onPress={() => onChoose(index)}
              onLayout={measureTab(index)}
            >
              <AppText
                type={isActive ? TextType.BOLD : TextType.SNORMAL}
                numberOfLines={1}
                style={[styles.label, isActive && styles.activeLabel]}
              >
                {text}
              </AppText>
              <View style={[styles.underline, isActive && styles.activeUnderline]} />
            </AppTouchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const { Theme } = CurrentTheme;

const activeColor = brandOn(Theme.BACKGROUNDCOLOR);

const styles = AppStyleSheet.create({
  // It brings its own ground, on a sheet too.
  strip: { flexGrow: 1, minHeight: 50, paddingHorizontal: 4, backgroundColor: Theme.BACKGROUNDCOLOR },
  centred: { justifyContent: 'center' },
  tab: { justifyContent: 'flex-end' },
  label: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    color: quietOn(Theme.BACKGROUNDCOLOR),
  },
  activeLabel: { color: activeColor },
  underline,
  activeUnderline: { backgroundColor: activeColor },
});
