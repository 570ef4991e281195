import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

export function NoPreviewView({ fileExtension = '' }: { fileExtension?: string }) {
  return (
    <View style={CommonStyles.centered}>
      <AppText type={TextType.BOLD} style={styles.words}>
        {stringTemplateParser(texts().attachments.noPreview, { extension: fileExtension })}
      </AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  words: { paddingHorizontal: 10, textAlign: 'center', color: CurrentTheme.Theme.WHITE },
});
