import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTextInput } from '@/components/text/AppTextInput';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { FormScrollView } from './FormScrollView';

const FIELDS = ['First name', 'Last name', 'E-mail', 'Phone', 'Department', 'Site', 'Manager', 'Cost centre'];

export function FormsGallery() {
  const save = (
    <AppButton
      buttonNeutral
      title="Save"
      containerStyle={styles.button}
      onPress={() => showNotice({ text: 'Saved', duration: 'short' })}
    />
  );

  return (
    <Specimen title="Fields and button stay above a phone's keyboard" layout="bleed">
      <View style={styles.frame}>
        <FormScrollView contentContainerStyle={styles.form} footer={save}>
          {FIELDS.map((label) => (
            <View key={label}>
              <AppText type={TextType.SSEMIBOLD}>{label}</AppText>
              <AppTextInput aria-label={label} style={styles.field} />
            </View>
          ))}
        </FormScrollView>
      </View>
    </Specimen>
  );
}

const styles = AppStyleSheet.create({
  frame: { height: 560 },
  form: { paddingHorizontal: 16, gap: 16 },
  field: {
    minHeight: 44,
    marginTop: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: CurrentTheme.Theme.SILVER,
  },
  button: { margin: 16 },
});
