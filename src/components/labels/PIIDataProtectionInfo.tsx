import type { StyleProp, ViewStyle } from 'react-native';

import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';

import { INFO_BANNER_HEIGHT, InfoBanner } from './InfoBanner';

/** With one line of text. A narrow screen or a large font makes it higher. */
export const PIIDataProtectionInfoHeight = INFO_BANNER_HEIGHT;

/** Warns against sharing personal data. Draws nothing unless the organisation asks for it. */
export function PIIDataProtectionInfo({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  if (!ApplicationConfiguration.isPrivacyControlEnabled) return null;
  const { infoShort, title, fullInformation } = texts().PIIDataProtection;
  return (
    <InfoBanner
      infoShort={infoShort}
      infoTitle={title}
      infoLong={fullInformation}
      containerStyle={containerStyle}
    />
  );
}
