import { useState } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import type { ClientLoginFormProps } from '@/components/views/signin/form/ClientLoginFormProps';
import { LoginLink } from '@/components/views/signin/form/LoginLink';
import { texts } from '@/language/texts';
import { useBack } from '@/platform/back/useBack';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ROUNDED_FIELD } from './credentialLooks';
import { isFormHidden } from './isFormHidden';
import { openSignOn } from './openSignOn';
import { RoundedCredentials } from './RoundedCredentials';
import { SignOnButton } from './SignOnButton';
import { probationPage, samlStartPage } from './signOnPages';

const CHANNELS = [
  ['futheis', 'partnerLoginBIMEVIMIndoFUTHEIS'],
  ['wozadix', 'partnerLoginBIMEVIMIndoWOZADIX'],
  ['agency', 'agencyLoginBIMEVIMIndo'],
] as const;
type Channel = (typeof CHANNELS)[number][0];

const PAGES = {
  wozadix: { agent: 201, staff: 202, probation: 'origin=BIMEVIMIndonesiaPD&type=PD' },
  agency: { agent: 173, staff: 178, probation: 'origin=BIMEVIMIndonesiaPD' },
};

/** Asks for the user's distribution channel, then shows that channel's way in. */
export function BimevimIndoLoginForm(form: ClientLoginFormProps) {
  const [channel, setChannel] = useState<Channel>();
  const isHidden = isFormHidden(form.loginDetails);
  const goBack = () => setChannel(undefined);
  // It may come late, when the user is already typing a password.
  const redirect = () => setChannel((chosen) => (chosen === 'futheis' ? chosen : undefined));

  useBack(() => {
    goBack();
    return true;
  }, !!channel && !isHidden);

  if (isHidden) return null;
  if (!channel) return <ChannelChoice onChoose={setChannel} />;
  return (
    <View>
      {channel === 'futheis' ? (
        <RoundedCredentials
          form={form}
          identifier="usernamePlaceholder"
          size="roomy"
          field={{ ...ROUNDED_FIELD, input: { color: Theme.BLACK } }}
          maxPasswordLength={150}
        />
      ) : (
        <SignOnButtons form={form} pages={PAGES[channel]} redirect={redirect} />
      )}
      <LoginLink
        title={texts().login.goBack}
        look={{ type: TextType.SBOLD, text: styles.goBack }}
        onPress={goBack}
      />
    </View>
  );
}

function ChannelChoice({ onChoose }: { onChoose: (channel: Channel) => void }) {
  return (
    <View style={[styles.buttons, styles.channels]}>
      {CHANNELS.map(([channel, label]) => (
        <SignOnButton
          key={channel}
          title={texts().loginView[label]}
          textType={TextType.XSBOLD}
          height={80}
          touchableStyle={styles.channel}
          onPress={() => onChoose(channel)}
        />
      ))}
    </View>
  );
}

interface SignOnButtonsProps {
  form: ClientLoginFormProps;
  pages: (typeof PAGES)[keyof typeof PAGES];
  redirect: () => void;
}

function SignOnButtons({ form, pages, redirect }: SignOnButtonsProps) {
  const { agentLogin, probationLogin, staffLogin } = texts().loginView;
  const { callBackRef } = form;

  function openProbation() {
    callBackRef.current = { redirect };
    return openSignOn(form, probationPage(pages.probation));
  }

  return (
    <View style={styles.buttons}>
      <SignOnButton title={agentLogin} onPress={() => openSignOn(form, samlStartPage(pages.agent))} />
      <SignOnButton title={probationLogin} onPress={openProbation} />
      <SignOnButton title={staffLogin} onPress={() => openSignOn(form, samlStartPage(pages.staff))} />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  buttons: { gap: 16, margin: 12 },
  channels: { gap: 30 },
  channel: { borderRadius: 10 },
  goBack: { color: Theme.BLACK, textDecorationLine: 'underline' },
});
