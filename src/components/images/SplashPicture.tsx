import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { bringsLogoWithoutSplash } from '@/theme/pictures';

import { AppImage } from './AppImage';

/** Fills its parent. The built-in picture holds the maker's logo, so an edition's own logo replaces it too. */
export function SplashPicture() {
  if (!bringsLogoWithoutSplash)
    return <AppImage renderOnlyIcon source={AppImages.LoginSplashAnimated} pictureStyles={styles.picture} />;
  return (
    <View style={[CommonStyles.centered, styles.page]}>
      <AppImage renderOnlyIcon source={AppImages.LoginLogo} pictureStyles={styles.logo} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  picture: { width: '100%', height: '100%' },
  page: { backgroundColor: CurrentTheme.Theme.WHITE },
  // Its corners stay inside the ring of the splash animation, which grows with the height.
  logo: { height: '18%', aspectRatio: 1, resizeMode: 'contain' },
});
