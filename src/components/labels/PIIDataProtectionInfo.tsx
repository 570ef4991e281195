/*
 * Fills an `InfoBanner` with the translated privacy texts: the short one stands in the line, the
 * title and the full one in the box behind the glyph.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';

import { InfoBanner } from './InfoBanner';

/** Warns against sharing personal data. Draws nothing unless the organisation asks for it. */
export function PIIDataProtectionInfo({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  // Read at each render; nothing here subscribes to it, so a changed setting shows only at the
  // next one.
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
