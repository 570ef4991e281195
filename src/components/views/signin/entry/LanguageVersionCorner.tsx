import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VersionLabel } from '@/components/labels/VersionLabel';
import { LanguageSwitcher } from '@/components/language/LanguageSwitcher';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** What can be read on the page. The status bar follows it, unless that has a ground of its own. */
  color: string;
  /** Beneath the words, on a picture that may have any colour there. */
  ground?: string;
  hasOpaqueBar?: boolean;
  isOrganizationLogin?: boolean;
  onChangeLanguage?: () => void;
}

/** The globe and the version, in the top corner of a sign-in page. */
export function LanguageVersionCorner({ color, ground, hasOpaqueBar, ...switcher }: Props) {
  const { top } = useSafeAreaInsets();
  const barStyle = color === CurrentTheme.Theme.WHITE ? BarStyle.LIGHT : BarStyle.DARK;
  return (
    <View style={[styles.corner, { top: top + 10, backgroundColor: ground }]}>
      {!hasOpaqueBar && <AppStatusBar translucent barStyle={barStyle} />}
      <LanguageSwitcher color={color} {...switcher} />
      <VersionLabel style={{ color }} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  corner: {
    position: 'absolute',
    end: 10,
    zIndex: 2,
    alignItems: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
  },
});
