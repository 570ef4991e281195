import { home } from '@/components/views/home/manifest';
import { homeStandIns } from '@/components/views/home/standIn/manifest';
import { media } from '@/components/views/media/manifest';
import { modules } from '@/components/views/modules/manifest';
import { edgeScreens } from '@/components/views/shell/edge/manifest';
import { clientSignInForms } from '@/components/views/signin/clients/manifest';
import { signIn } from '@/components/views/signin/manifest';
import type { Feature } from '@/navigation/slots';

/** Every feature of the app. A manifest names its screens without loading them. */
export const features: Feature[] = [
  signIn,
  clientSignInForms,
  edgeScreens,
  home,
  homeStandIns,
  media,
  modules,
];
