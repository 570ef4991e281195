import { View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';

/** The first lines of a skill's description; a tap shows all of it. */
export function AboutTheSkill({ description }: { description: string }) {
  const message = description.trim();
  if (!message) return <View style={styles.gap} />;

  const { aboutTheSkill, skillDescription } = texts().module;
  const showAll = () => AppAlert.show({ title: skillDescription, message });
  return (
    <View style={styles.block}>
      <AppText role="heading" type={TextType.BOLD}>
        {aboutTheSkill}
      </AppText>
      <AppTouchable touchableNeutral hitSlop={{ top: 12, bottom: 12 }} onPress={showAll}>
        <AppText numberOfLines={3}>{message}</AppText>
      </AppTouchable>
    </View>
  );
}

const styles = AppStyleSheet.create({
  gap: { height: 6 },
  block: { gap: 4, paddingHorizontal: 6, paddingTop: 16, paddingBottom: 8 },
});
