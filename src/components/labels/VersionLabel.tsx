import type { StyleProp, TextStyle } from 'react-native';
import { useEffect, useState } from 'react';

import { AppConfig } from '@/core/AppConfig';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppText, TextType } from '@/components/text/AppText';

/** The version of the running code, in the editions that show it. */
export function VersionLabel({ style }: { style?: StyleProp<TextStyle> }) {
  const [version, setVersion] = useState<string>();
  useEffect(() => {
    AppConfig.fetchBundleVersion().then(setVersion);
  }, []);

  if (AppConfig.disableVersionNumber()) return null;
  return (
    <AppText type={TextType.SNORMAL} style={[{ color: CurrentTheme.Theme.NEUTRALCOLOR }, style]}>
      {version}
    </AppText>
  );
}
