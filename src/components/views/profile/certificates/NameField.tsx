import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AddButton } from '@/components/buttons/AddButton';
import { PickerField } from '@/components/dialogs/PickerField';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTextInput } from '@/components/text/AppTextInput';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { quietOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  label: string;
  /** Above the suggestions. */
  pickTitle: string;
  suggestions: readonly string[];
  value: string;
  onChange: (value: string) => void;
}

const LONGEST_NAME = 3000;

/** A name out of the organisation's suggestions, or after a press on the plus one of the learner's own. */
export function NameField({ label, pickTitle, suggestions, value, onChange }: Props) {
  const [isTyping, setIsTyping] = useState(false);
  const { common } = texts();

  function change(isTypingNow: boolean) {
    setIsTyping(isTypingNow);
    onChange('');
  }

  return (
    <View>
      <View style={styles.heading}>
        <AppText type={TextType.SMEDIUM} style={styles.label}>
          {label}
        </AppText>
        {!isTyping && <AddButton label={`${common.add}, ${label}`} onPress={() => change(true)} />}
      </View>
      {isTyping ? (
        <View style={CommonStyles.fieldBox}>
          <AppTextInput
            autoFocus
            aria-label={label}
            value={value}
            maxLength={LONGEST_NAME}
            returnKeyType="done"
            style={CommonStyles.flex}
            onChangeText={onChange}
          />
          <AppTouchable
            borderLessRipple
            aria-label={`${common.cancelText}, ${label}`}
            style={[CommonStyles.topBarButtonContainer, styles.cancel]}
            onPress={() => change(false)}
          >
            <Glyph name={AppImages.cancelSVG} size={16} />
          </AppTouchable>
        </View>
      ) : (
        <Picker title={pickTitle} suggestions={suggestions} value={value} onChange={onChange} />
      )}
    </View>
  );
}

function Picker({
  title,
  suggestions,
  value,
  onChange,
}: Omit<Props, 'label' | 'pickTitle'> & { title: string }) {
  const { top } = useSafeAreaInsets();
  return (
    <PickerField
      testID="namePicker"
      text={value}
      placeholder={texts().common.select}
      data={suggestions.map((name) => ({ name }))}
      displayValueKey="name"
      idValueKey="name"
      activeId={value}
      accessibilityLabel={title}
      backdropColor={Theme.BLACK}
      backdropContent={
        <View style={[styles.band, { paddingTop: top }]}>
          <AppText type={TextType.BOLD} numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
        </View>
      }
      onItemSelect={({ name }) => onChange(name)}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  heading: { marginVertical: -8, flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1, marginVertical: 12, color: quietOn(Theme.BACKGROUNDCOLOR) },
  cancel: { marginEnd: -12 },
  // Covers the header, whose title would shine through.
  band: { backgroundColor: Theme.PRIMARYCOLOR },
  title: { padding: 12, textAlign: 'center', color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
});
