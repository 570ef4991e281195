import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import type { ClientLogoConfig } from '@/core/config/AppSwitchConfig';

interface Props {
  providers: NonNullable<ClientLogoConfig['providerUrl']>;
  disabled: boolean;
  onPressSsoLogin: (url: string) => void;
}

export function SsoProviderButtons({ providers, disabled, onPressSsoLogin }: Props) {
  return (
    <View style={styles.list}>
      {providers.map(({ buttonText, url }, index) => (
        <AppButton
          key={index}
          buttonNeutral
          title={buttonText}
          textType={TextType.BOLD}
          numberOfLines={2}
          containerStyle={styles.button}
          disabled={disabled}
          onPress={() => onPressSsoLogin(url)}
        />
      ))}
    </View>
  );
}

const styles = AppStyleSheet.create({
  list: { gap: 16, marginTop: 8 },
  button: { minHeight: 40 },
});
