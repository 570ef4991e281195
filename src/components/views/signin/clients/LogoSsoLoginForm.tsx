import { View, type ImageRequireSource } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { LoginLogo } from '@/components/views/signin/form/LoginLogo';
import { buildSettings } from '@/core/state/buildSettings';
import { AppImages } from '@/theme/AppImages';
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
  const { buttons, colors, blankLogo } = member;

  return (
    <View style={styles.form}>
      <Logo blankLogo={blankLogo} isNewLoginPage={form.isNewLoginPage} />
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

interface LogoProps extends Pick<LogoSsoMember, 'blankLogo'> {
  isNewLoginPage: boolean;
}

function Logo({ blankLogo = 'KihivotLogo', isNewLoginPage }: LogoProps) {
  // Of the build, also after a hand-over from another app: only the build has the picture.
  const { LOGIN_LOGO } = buildSettings;
  // The new page has the edition's logo on its band.
  if (!LOGIN_LOGO) return isNewLoginPage ? null : <LoginLogo source={AppImages.LoginLogo} />;
  if (WITHOUT_LOGO.includes(LOGIN_LOGO)) return null;
  return <LoginLogo source={LOGIN_LOGO === blankLogo ? undefined : pictureNamed(LOGIN_LOGO)} />;
}

const pictureNamed = (name: string) => (pictures as Partial<Record<string, ImageRequireSource>>)[name];

const styles = AppStyleSheet.create({ form: { gap: 20 } });
