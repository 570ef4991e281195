import { useWindowDimensions, View } from 'react-native';

import { AppImage } from '@/components/images/AppImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppSwitchConfig } from '@/core/config/AppSwitchConfig';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The client's logo after an app switch, else the edition's, on a raised white circle. */
export function LogoCircle() {
  const diameter = Math.min(250, Math.floor(useWindowDimensions().width / 2));
  const { toplogo } = AppSwitchConfig.getClientLogoConfig();
  return (
    <View style={[styles.circle, CommonStyles.shadowView, { width: diameter, height: diameter }]}>
      <AppImage
        renderOnlyIcon
        source={toplogo ? { uri: toplogo } : AppImages.LoginLogo}
        pictureStyles={{ width: diameter - 50, height: diameter - 50, resizeMode: 'contain' }}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 125,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
});
