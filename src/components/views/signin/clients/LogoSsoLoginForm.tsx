import { View, type ImageRequireSource } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { LoginLogo } from '@/components/views/signin/form/LoginLogo';
import { buildSettings } from '@/core/state/buildSettings';
import { pictures } from '@/theme/pictures';

import type { FamilyProps } from './formOf';
import { isFormHidden } from './isFormHidden';
import { textOfLabel, type Label } from './labels';
import { openSignOn } from './openSignOn';
import { SignOnButton, type SignOnColors } from './SignOnButton';

export interface LogoSsoMember {
  buttons: {
    label: Label;
    /** Without one, the web sign-in opens on the page that it holds. */
    page?: () => string;
    isOffered?: () => boolean;
  }[];
  colors?: SignOnColors;
  /** The `LOGIN_LOGO` that keeps the logo's place free. */
  blankLogo?: string;
}

const WITHOUT_LOGO = ['GatohaxLogo', 'JIFUDESAcademyLogo', 'NivinelFoundationLogo'];

/** For the editions whose users sign in only on a web page: a logo, and a button for each page. */
export function LogoSsoLoginForm({ form, member }: FamilyProps<LogoSsoMember>) {
  const { buttons, colors, blankLogo = 'KihivotLogo' } = member;
  // Of the build, also after a hand-over from another app: only the build has the picture.
  const { LOGIN_LOGO = '' } = buildSettings;

  return (
    <View style={styles.form}>
      {!WITHOUT_LOGO.includes(LOGIN_LOGO) && (
        <LoginLogo source={LOGIN_LOGO === blankLogo ? undefined : pictureNamed(LOGIN_LOGO)} />
      )}
      {!isFormHidden(form.loginDetails) &&
        buttons
          .filter(({ isOffered }) => isOffered?.() ?? true)
          .map(({ label, page }, index) => (
            <SignOnButton
              key={index}
              title={textOfLabel(label)}
              textUppercase
              colors={colors}
              onPress={() => openSignOn(form, page?.())}
            />
          ))}
    </View>
  );
}

const pictureNamed = (name: string) => (pictures as Partial<Record<string, ImageRequireSource>>)[name];

const styles = AppStyleSheet.create({ form: { gap: 20 } });
