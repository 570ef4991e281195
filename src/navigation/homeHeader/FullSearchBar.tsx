import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { HEADER_FONT_SCALE } from '@/navigation/headers/HeaderButton';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** It looks like a search field, and is a button: the typing happens on the search screen. */
export function FullSearchBar({ navigation }: { navigation: Navigator }) {
  return (
    <AppTouchable
      touchableNeutral
      hitSlop={{ top: 5, bottom: 5 }}
      style={styles.field}
      onPress={() => navigateTo(navigation, RouteNames.SEARCH_VIEW, { canDelayRender: false })}
    >
      <AppText numberOfLines={1} maxFontSizeMultiplier={HEADER_FONT_SCALE} style={styles.placeholder}>
        {texts().common.inputPlaceholder}
      </AppText>
      <Glyph name={AppImages.searchSVG} size={16} />
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  field: {
    flex: 1,
    height: 35,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 2,
    backgroundColor: Theme.WHITE,
  },
  placeholder: { flex: 1, color: Theme.NEUTRALCOLOR },
});
