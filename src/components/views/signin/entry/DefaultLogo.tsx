import { LoginLogo } from '@/components/views/signin/form/LoginLogo';
import { buildSettings } from '@/core/state/buildSettings';
import { AppImages } from '@/theme/AppImages';

import { SUPPRESSED_LOGOS } from './suppressedLogos';

/** The edition's logo above the default form, on the classic page. */
export function DefaultLogo() {
  const { LOGIN_LOGO = '' } = buildSettings;
  return SUPPRESSED_LOGOS.includes(LOGIN_LOGO) ? null : <LoginLogo source={AppImages.LoginLogo} />;
}
