import { View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { ModalBox } from '@/components/dialogs/ModalBox';
import { FailedView } from '@/components/lists/FailedView';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { WebPage, type WebPageProps } from '@/components/webpage/WebPage';
import { texts } from '@/language/texts';
import { HeaderBackButton, HeaderToneContext } from '@/navigation/headers/HeaderButton';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { trustedSignOnOrigins } from './trustedSignOnOrigins';

interface Props extends Pick<WebPageProps, 'messages' | 'forwardWindowMessages' | 'loadingText'> {
  isOpen: boolean;
  url: string;
  /** Of an organisation chosen by its address, where a provider's page may end. */
  organizationUrl?: string;
  /** By the arrow or the back button. It is called again once the sheet has gone. */
  onClose: () => void;
  onRetry: (reload: () => void) => void;
}

/** A sign-in page over the whole screen, under a white bar with a way back. */
export function SignOnSheet({ isOpen, url, organizationUrl, onClose, onRetry, messages, ...page }: Props) {
  const title = texts().loginView.loginButton;
  return (
    <ModalBox
      isOpen={isOpen}
      position="fullScreen"
      backdropPressToClose={false}
      accessibilityLabel={title}
      testID="sign-on-sheet"
      onClosed={onClose}
    >
      <AppStatusBar barStyle={BarStyle.DARK} androidBgColor={Theme.NEUTRALCOLOR} />
      <View style={styles.bar}>
        <HeaderToneContext value="light">
          <HeaderBackButton size={20} onPress={onClose} />
        </HeaderToneContext>
      </View>
      <WebPage
        {...page}
        url={url}
        title={title}
        // Sign-in pages remember people, and phones are shared.
        privateMode
        trustedOrigins={trustedSignOnOrigins(url, organizationUrl)}
        // The page lives on while the sheet slides away, but the user has left it.
        messages={isOpen ? messages : undefined}
        onLoadFailure={(description) => description && AppAlert.show({ message: description })}
        renderFailure={(reload) => <FailedView onRetry={() => onRetry(reload)} />}
      />
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: 4, borderBottomWidth: 1, borderColor: Theme.BORDER2 },
});
