import type { StyleProp, TextStyle } from 'react-native';

import { AppConfig } from '@/core/AppConfig';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppText, TextType } from '@/components/text/AppText';

import { useBundleVersion } from './useBundleVersion';

/** The version of the running code, in the editions that show it. */
export function VersionLabel({ style }: { style?: StyleProp<TextStyle> }) {
  const version = useBundleVersion();

  if (AppConfig.disableVersionNumber()) return null;
  return (
    <AppText type={TextType.SNORMAL} style={[{ color: CurrentTheme.Theme.NEUTRALCOLOR }, style]}>
      {version}
    </AppText>
  );
}
