import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { APP_BUTTON_SECONDARY_BORDER_RADIUS, CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { goBack } from '@/core/navigateTo';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Says that something is only to be had on the web. */
export function ViewFeatureNotSupported({ navigation, route }: ScreenProps<'ViewFeatureNotSupported'>) {
  const { title, description, image } = route.params ?? {};
  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <ScrollView contentContainerStyle={styles.content}>
        <IllustrationRenderer source={image ?? null} width={250} height={250} />
        <View style={styles.texts}>
          <AppText role="heading" type={TextType.LBOLD} numberOfLines={2} style={styles.title}>
            {title}
          </AppText>
          <AppText type={TextType.BOLD} numberOfLines={4} style={styles.description}>
            {description}
          </AppText>
        </View>
      </ScrollView>
      <AppButton
        buttonNeutral
        title={texts().login.goBack}
        containerStyle={styles.button}
        onPress={() => goBack(navigation)}
      />
    </SafeAreaView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  texts: { gap: 8, maxWidth: 400 },
  title: { textAlign: 'center', color: Theme.COREGREY1 },
  description: { textAlign: 'center', color: quietOn(Theme.BACKGROUNDCOLOR, Theme.COREGREY2) },
  button: {
    alignSelf: 'center',
    minWidth: 160,
    margin: 24,
    borderRadius: APP_BUTTON_SECONDARY_BORDER_RADIUS,
  },
});
