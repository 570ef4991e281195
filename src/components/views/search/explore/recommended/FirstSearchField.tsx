import { useState } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { APP_BUTTON_BORDER_RADIUS, CommonStyles } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { AppTextInput } from '@/components/text/AppTextInput';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** For a learner who has never searched: hands its text to the search screen. */
export function FirstSearchField({ navigation }: { navigation: Navigator }) {
  const [searchText, setSearchText] = useState('');
  const placeholder = texts().common.inputPlaceholderSearch;

  function search() {
    if (!searchText.trim()) return;
    navigateTo(navigation, RouteNames.SEARCH_VIEW, { searchText });
    setSearchText('');
  }

  return (
    <View style={styles.field}>
      <AppTextInput
        type={TextType.SNORMAL}
        value={searchText}
        placeholder={placeholder}
        aria-label={placeholder}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
        onChangeText={setSearchText}
        onSubmitEditing={search}
        onEndEditing={search}
      />
      <AppTouchable
        borderLessRipple
        aria-label={texts().explore.placeholderText}
        style={CommonStyles.topBarButtonContainer}
        onPress={search}
      >
        <Glyph name={AppImages.searchSVG} size={20} color={brandOn(Theme.WHITE)} />
      </AppTouchable>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  field: {
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: Theme.SILVER,
    borderRadius: APP_BUTTON_BORDER_RADIUS,
  },
  input: { flex: 1, paddingStart: 12 },
});
