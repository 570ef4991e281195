import { ScrollView } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { useFocusedTabInView } from '@/components/tabs/useFocusedTabInView';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  categories: { id: number; name: string }[];
  activeId: number;
  onSelect: (id: number) => void;
}

const HEIGHT = 36;

/** The programme categories. The active one stays in view. */
export function SkillCategoryChips({ categories, activeId, onSelect }: Props) {
  const ids = categories.map(({ id }) => id);
  const { stripProps, measureTab } = useFocusedTabInView(ids, ids.indexOf(activeId));
  return (
    <ScrollView
      {...stripProps}
      role="radiogroup"
      style={CommonStyles.noFlex}
      contentContainerStyle={styles.row}
    >
      {categories.map(({ id, name }) => {
        const isActive = id === activeId;
        return (
          <AppTouchable
            key={id}
            role="radio"
            aria-checked={isActive}
            hitSlop={hitSlopFor(TOUCH_TARGET, HEIGHT)}
            style={[styles.chip, isActive && styles.active]}
            onPress={() => onSelect(id)}
            onLayout={measureTab(id)}
          >
            <AppText
              type={isActive ? TextType.SSEMIBOLD : TextType.SNORMAL}
              style={isActive && styles.activeText}
            >
              {name}
            </AppText>
          </AppTouchable>
        );
      })}
    </ScrollView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { gap: 20, paddingHorizontal: 16, paddingVertical: 8 },
  chip: {
    minHeight: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: HEIGHT / 2,
    backgroundColor: Theme.GREY2,
  },
  active: { backgroundColor: Theme.PRIMARYCOLOR },
  activeText: { color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
});
