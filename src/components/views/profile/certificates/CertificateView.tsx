import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { Picture, type PictureSize } from '@/components/images/Picture';
import { FailedView } from '@/components/lists/FailedView';
import { useRetryWhenBack } from '@/components/lists/useRetryWhenBack';
import { AppView, AppViewTypes } from '@/components/motion/AppView';
import { showNotice } from '@/components/notice/showNotice';
import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { PhotoLoadingCover } from '@/components/views/media/photo/PhotoLoadingCover';
import { PhotoView } from '@/components/views/media/photo/PhotoView';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { openLink } from '@/platform/links/openLink';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { getLinkedinAddCertificationUrl } from './getLinkedinAddCertificationUrl';
import type { UserCertificate } from './UserCertificate';

interface CertificateParams {
  /** The name of the route that it opens. */
  key?: string;
  title?: string;
  certificate?: UserCertificate;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    CertificateView: CertificateParams | undefined;
    MyCertificateView: CertificateParams | undefined;
  }
}

type Props = ScreenProps<'MyCertificateView'> | ScreenProps<'CertificateView'>;

const MARGIN = 10;

/** One certificate: to look at, to download and to show to others. */
export function CertificateView({ route }: Props) {
  const [certificate] = useState(() => route.params?.certificate ?? {});
  const { certificateImageUrl, certificatePDFUrl } = certificate;
  const [size, setSize] = useState<PictureSize>();
  const { module, share } = texts();

  return (
    <AppView animate type={AppViewTypes.STACK_SCREEN}>
      <AppStatusBar androidBgColor={Theme.PRIMARYCOLOR} />
      <SafeAreaView edges={['bottom', 'left', 'right']} style={CommonStyles.flex}>
        <ScrollView contentContainerStyle={styles.page}>
          {size ? (
            <Certificate url={certificateImageUrl ?? ''} size={size} />
          ) : (
            <Measuring url={certificateImageUrl ?? ''} onSize={setSize} />
          )}
          {size && (
            <AppTouchable
              style={styles.share}
              onPress={() => void open(getLinkedinAddCertificationUrl(certificate))}
            >
              <Glyph name={AppImages.share} size={14} color={linkColor} />
              <AppText type={TextType.SEMIBOLD} style={styles.shareText}>
                {share.shareOnLinkedIn}
              </AppText>
            </AppTouchable>
          )}
        </ScrollView>
        <AppButton
          buttonNeutral
          type={ButtonTypes.SUCCESS}
          title={module.downloadCertificateText}
          textType={TextType.BOLD}
          disabled={!certificatePDFUrl}
          containerStyle={styles.download}
          onPress={() => void open(certificatePDFUrl ?? '')}
        />
      </SafeAreaView>
    </AppView>
  );
}

async function open(url: string) {
  if (!(await openLink(url)))
    showNotice({ text: texts().common.alert.cannotOpenLink, color: 'ALERT', duration: 'short' });
}

/** As wide as the page, at its own proportions. */
function Certificate({ url, size }: { url: string; size: PictureSize }) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  const height = (width * size.height) / size.width;
  return (
    <PhotoView
      attachment={{ fileUrl: url, pageSize: size }}
      accessibilityLabel={texts().module.certificateText}
      containerStyle={{ height }}
    />
  );
}

/** Loads the picture once, unseen: only then is it known how high it stands. */
function Measuring({ url, onSize }: { url: string; onSize: (size: PictureSize) => void }) {
  const [failedAttempts, setFailedAttempts] = useState(0);
  const [hasFailed, setHasFailed] = useState(!url);
  function retry() {
    setFailedAttempts(failedAttempts + 1);
    setHasFailed(!url);
  }
  useRetryWhenBack(hasFailed && url ? 'unreachable' : undefined, retry);
  if (hasFailed) return <FailedView onRetry={retry} />;
  return (
    <View style={styles.measuring}>
      <Picture
        key={failedAttempts}
        source={url}
        style={CommonStyles.flex}
        onLoad={onSize}
        onError={() => setHasFailed(true)}
      />
      <PhotoLoadingCover />
    </View>
  );
}

const { Theme } = CurrentTheme;
const linkColor = brandOn(Theme.BACKGROUNDCOLOR);

const styles = AppStyleSheet.create({
  page: { flexGrow: 1, gap: 16, paddingHorizontal: MARGIN, paddingVertical: 16 },
  measuring: { height: 240 },
  share: {
    alignSelf: 'flex-end',
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: TOUCH_TARGET / 2,
    borderColor: linkColor,
  },
  shareText: { flexShrink: 1, color: linkColor },
  download: { minHeight: 47, borderRadius: 0 },
});
