import { memo } from 'react';
import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppConfig } from '@/core/AppConfig';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { issuerOf, type UserCertificate, writtenDate } from './UserCertificate';

interface Props {
  certificate: UserCertificate;
  /** Its place in the list, which gives it its colour. */
  index: number;
  navigation: Navigator;
  /** In a widget's row. */
  horizontal?: boolean;
}

export const CertificateCard = memo(function CertificateCard({
  certificate,
  index,
  navigation,
  horizontal,
}: Props) {
  const { courseAccreditationName, issuedOn, validUntil, certificatePDFUrl } = certificate;
  const title = courseAccreditationName ?? '';
  const { issuedBy, issuedOn: issuedOnText, validTill } = texts().module;
  const backgroundColor = AppConfig.getBackgroundColorByIndex(index);

  return (
    <AppTouchable
      disabled={!certificatePDFUrl}
      style={[
        outlines.card,
        outlines.certificate,
        horizontal ? [outlines.place, outlines.sideways] : outlines.gridPlace,
        styles.card,
      ]}
      onPress={() =>
        navigateTo(navigation, 'MyCertificateView', { key: 'MyCertificateView', title, certificate })
      }
    >
      <View style={[outlines.teamPicture, styles.band, { backgroundColor }]}>
        <AppText
          type={TextType.BOLD}
          numberOfLines={linesInLargeFont(2)}
          style={[styles.title, { color: whiteIfVisibleOn(backgroundColor) }]}
        >
          {title}
        </AppText>
      </View>
      <View style={styles.details}>
        <Detail label={issuedBy} value={issuerOf(certificate)} />
        <Detail label={issuedOnText} value={writtenDate(issuedOn)} />
        <Detail label={validTill} value={writtenDate(validUntil)} />
      </View>
    </AppTouchable>
  );
});

const Detail = ({ label, value }: { label: string; value: string }) =>
  value ? (
    <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(2)} style={styles.label}>
      {label} <AppText type={TextType.SSEMIBOLD}>{value}</AppText>
    </AppText>
  ) : null;

const styles = AppStyleSheet.create({
  card: { flexGrow: 1 },
  band: {
    height: 'auto',
    minHeight: outlines.teamPicture.height,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
  },
  title: { textAlign: 'center' },
  details: { gap: 4, padding: 12 },
  label: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
