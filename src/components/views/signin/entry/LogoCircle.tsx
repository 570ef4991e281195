import { useWindowDimensions, View } from 'react-native';

import { AppImage } from '@/components/images/AppImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppSwitchConfig } from '@/core/config/AppSwitchConfig';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** The client's after an app switch, unless told otherwise. Without one, the edition's logo shows. */
  logoUrl?: string;
  /** Between the logo and the circle's edge. */
  margin?: number;
}

/** A logo on a raised white circle. */
export function LogoCircle({ logoUrl = AppSwitchConfig.getClientLogoConfig().toplogo, margin = 25 }: Props) {
  const diameter = Math.min(250, Math.floor(useWindowDimensions().width / 2));
  const side = diameter - 2 * margin;
  return (
    <View style={[styles.circle, CommonStyles.shadowView, { width: diameter, height: diameter }]}>
      <AppImage
        renderOnlyIcon
        source={logoUrl ? { uri: logoUrl } : AppImages.LoginLogo}
        pictureStyles={{ width: side, height: side, resizeMode: 'contain' }}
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
