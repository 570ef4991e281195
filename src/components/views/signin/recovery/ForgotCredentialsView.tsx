import { useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';

import { AppCheckBox } from '@/components/filters/AppCheckBox';
import { AppView } from '@/components/motion/AppView';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { showAlone } from '@/components/views/signin/engine/showAlone';
import { ButtonPair } from '@/components/views/signin/form/ButtonPair';
import { LoginField } from '@/components/views/signin/form/LoginField';
import { useLeavingSignal } from '@/components/views/signin/form/useLeavingSignal';
import { AppConfig } from '@/core/AppConfig';
import type { Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ForgotCredentialsTypes, recoveryOptions, type RecoveryOption } from './recoveryOptions';
import { requestRecovery } from './requestRecovery';

interface Props {
  /** The organisation, where the user has chosen one. */
  clientIdentifier?: string;
  navigation: Navigator;
  onCancel: () => void;
}

/** Has reset instructions sent to an account, named by its user ID or its e-mail address. */
export function ForgotCredentialsView({ clientIdentifier = '', navigation, onCancel }: Props) {
  const [credential, setCredential] = useState('');
  const [chosenType, setChosenType] = useState<RecoveryOption['type']>();
  const [isSending, setIsSending] = useState(false);
  const input = useRef<TextInput>(null);
  const leavingSignal = useLeavingSignal();
  const { login, common } = texts();

  const options = recoveryOptions();
  const selected = options.find(({ type }) => type === chosenType) ?? options[0];
  const isByEmail = selected.type === ForgotCredentialsTypes.KNOW_EMAIL;
  // Keyboards put a blank after a word that they complete.
  const typed = credential.trim();
  const canSend = !!typed && !isSending;

  function choose({ type }: RecoveryOption) {
    setChosenType(type);
    input.current?.focus();
  }

  async function onSubmit() {
    if (isSending) return;
    if (!canSend)
      return showErrorMessage(
        stringTemplateParser(login.inputErrorMessage, { errorMessage: selected.label }),
      );

    const signal = leavingSignal();
    const account = { userName: isByEmail ? '' : typed, email: isByEmail ? typed : '' };
    setIsSending(true);
    try {
      const authResponse = await requestRecovery({ ...account, clientIdentifier }, signal);
      if (authResponse)
        return showAlone(navigation, RouteNames.OTP_VIEW, { authResponse, isForgotCredentials: true });
      showNotice({ text: login.forgotPasswordMessage, color: 'SUCCESS' });
      onCancel();
    } catch {
      if (signal?.aborted) return;
      setIsSending(false);
      showErrorMessage(common.alert.somethingWentWrong);
    }
  }

  return (
    <AppView animate animation="fadeIn" duration={500} testID="recovery-form">
      <Options options={options} selected={selected} disabled={isSending} onChoose={choose} />
      <LoginField
        ref={input}
        testID="recovery-credential"
        title={selected.label}
        value={credential}
        onChangeText={setCredential}
        maxLength={AppConfig.isGuthunMIPENIR() ? 15 : 150}
        readOnly={isSending}
        contextMenuHidden={false}
        inputMode={isByEmail ? 'email' : 'text'}
        autoComplete={isByEmail ? 'email' : 'username'}
        enterKeyHint="done"
        onSubmitEditing={onSubmit}
      />
      <ButtonPair
        onward={{ title: getSubmitButtonText(isSending), disabled: !canSend, onPress: onSubmit }}
        back={{ title: login.goBack, onPress: () => onCancel() }}
      />
    </AppView>
  );
}

interface OptionsProps {
  options: RecoveryOption[];
  selected: RecoveryOption;
  disabled: boolean;
  onChoose: (option: RecoveryOption) => void;
}

function Options({ options, selected, disabled, onChoose }: OptionsProps) {
  if (options.length === 1)
    return (
      <AppText role="heading" type={TextType.LBOLD} style={styles.heading}>
        {selected.text}
      </AppText>
    );
  return (
    <View role="radiogroup" style={styles.options}>
      {options.map((option) => (
        <AppCheckBox
          key={option.type}
          multiSelectOptionEnabled={false}
          showAnimation={false}
          rightText={option.text}
          numberOfLines={2}
          textType={TextType.MNORMAL}
          checkBoxColor={visibleAnywhere(Theme.PRIMARYCOLOR)}
          isChecked={option === selected}
          disabled={disabled}
          onPress={() => onChoose(option)}
        />
      ))}
    </View>
  );
}

const showErrorMessage = (text: string) => void showNotice({ text, color: 'ALERT' });

function getSubmitButtonText(isSending: boolean) {
  const { login } = texts();
  if (isSending) return login.sending;
  return AppConfig.isJiruvasLife() ? login.sendOtp : login.sendPassword;
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  heading: { marginBottom: 16 },
  options: { marginBottom: 12 },
});
