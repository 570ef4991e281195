import { useState } from 'react';
import { View } from 'react-native';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

export function OldVersionNotice() {
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed) return null;
  return (
    <View style={styles.band}>
      <View style={[CommonStyles.readingColumn, styles.row]}>
        <Glyph name={AppImages.information} size={20} color={Theme.IN_PROGRESS_TEXT} />
        <AppText type={TextType.SNORMAL} style={styles.text}>
          {texts().module.oldVersionAlertMsg}
        </AppText>
        <CloseButton size={16} color={Theme.IN_PROGRESS_TEXT} onPress={() => setIsClosed(true)} />
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  band: { backgroundColor: Theme.IN_PROGRESS_TAG },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingStart: 16, paddingEnd: 4 },
  text: { flex: 1, paddingVertical: 8, color: Theme.IN_PROGRESS_TEXT },
});
