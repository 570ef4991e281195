import { ScrollView } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  searchInputs: readonly string[];
  onSelect: (text: string) => void;
  onRemove: (text: string) => void;
}

export function RecentSearchList({ searchInputs, onSelect, onRemove }: Props) {
  const { common, explore } = texts();
  const askToRemove = (text: string) =>
    AppAlert.show({
      title: explore.recentSearchText,
      message: common.alert.removeFromSearchText,
      negativeText: common.cancelText,
      positiveText: common.removeText,
      onPositive: () => onRemove(text),
      isCancelable: true,
    });

  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      <AppText role="heading" type={TextType.BOLD} numberOfLines={1} style={styles.heading}>
        {explore.recentSearchText}
      </AppText>
      {searchInputs.map((text) => (
        <AppTouchable
          key={text}
          touchableNeutral
          style={styles.row}
          onPress={() => onSelect(text)}
          onLongPress={() => askToRemove(text)}
        >
          <AppText numberOfLines={1} style={styles.text}>
            {/* An empty search is one for everything. */}
            {text.trim() || explore.viewAllContent}
          </AppText>
        </AppTouchable>
      ))}
    </ScrollView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  heading: { marginHorizontal: 16, marginTop: 16, marginBottom: 4 },
  row: {
    minHeight: TOUCH_TARGET,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Theme.PALEGREY,
  },
  text: { color: Theme.TEXTCOLORFIVE },
});
