import { View, type ImageRequireSource } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { buildSettings } from '@/core/state/buildSettings';
import { AppImages } from '@/theme/AppImages';

/** The logo above a form, and the strip that one edition has under it. Without a picture its place stays empty. */
export function LoginLogo({ source, size = 180 }: { source?: ImageRequireSource; size?: number }) {
  const box = { width: size, height: size };
  return (
    <View style={styles.block} testID="login-logo">
      {source ? <Picture source={source} resizeMode="contain" style={box} /> : <View style={box} />}
      {buildSettings.LOGIN_LOGO === 'NivinelLogo' && (
        <Picture source={AppImages.NivinelLogoDescriptive} resizeMode="contain" style={styles.strip} />
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  block: { alignItems: 'center', marginBottom: 8 },
  strip: { alignSelf: 'stretch', height: 50 },
});
