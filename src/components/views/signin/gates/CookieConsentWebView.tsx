import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { EmptyView } from '@/components/lists/EmptyView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { WebPage } from '@/components/webpage/WebPage';
import { isUnder } from '@/core/config/linkHosts';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';
import { openLink } from '@/platform/links/openLink';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

// The folder is spelled so on the content host.
const consentPage = () => `${buildSettings.CONTENT_DELIVERY_URL}/pondrelassests/cookieconsent.html`;
const OUTSIDE_LINK_DELAY_MS = 1000;

interface Props {
  cookieConsentDomainId?: string;
  onAccept: () => void;
  onReject: () => void;
}

/** The organisation's consent page in a sheet that opens at once. The choice is told when the sheet has closed. */
export function CookieConsentWebView({ cookieConsentDomainId = '', onAccept, onReject }: Props) {
  const sheet = useRef<ModalHandle>(null);
  const choice = useRef<'accept' | 'reject'>(undefined);
  const [createdAt] = useState(Date.now);
  const { common } = texts();

  useEffect(() => sheet.current?.open(), []);

  function choose(chosen: 'accept' | 'reject') {
    choice.current ??= chosen;
    sheet.current?.close();
  }

  return (
    <AppModal
      ref={sheet}
      position="bottom"
      swipeToClose={false}
      backdropColor={Theme.BLACK}
      style={styles.sheet}
      onClose={() => (choice.current === 'accept' ? onAccept() : onReject())}
    >
      {/* The way out where the page offers none. */}
      <CloseButton style={styles.close} onPress={() => choose('reject')} />
      <View testID="cookie-consent" style={CommonStyles.flex}>
        {cookieConsentDomainId ? (
          <WebPage
            privateMode
            title={common.dialogText}
            url={`${consentPage()}?cookieConsentDomainId=${encodeURIComponent(cookieConsentDomainId)}&v=${createdAt}`}
            loadingText={common.fetchingView.loadingInProgress}
            shouldLoad={staysInSheet}
            messages={{
              'close-cookie-popup': () => choose('accept'),
              'reject-cookie-popup': () => choose('reject'),
            }}
            renderFailure={(reload) => (
              <EmptyView
                showRetryButton
                width={100}
                height={100}
                text={common.emptyView.somethingIsBroken}
                onPressRetryButton={reload}
              />
            )}
          />
        ) : (
          <EmptyView
            isSVG
            icon={IllustrationNames.searchEmptyVIEW}
            width={40}
            height={40}
            text="Domain ID not found"
            ctrStyle={styles.empty}
          />
        )}
      </View>
    </AppModal>
  );
}

/** Every other page opens in the device's browser. */
function staysInSheet(address: string) {
  if (isUnder(address, consentPage())) return true;
  setTimeout(() => void openLink(address), OUTSIDE_LINK_DELAY_MS);
  return false;
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  sheet: { height: 400, maxWidth: 500, overflow: 'hidden' },
  close: { alignSelf: 'flex-end', marginTop: 4, marginEnd: 4 },
  empty: { backgroundColor: Theme.WHITE },
});
