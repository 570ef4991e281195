import { goBack } from '@/core/navigateTo';
import type { FromLink } from '@/models/module/moduleRoutes';
import { replaceCurrentScreenWithHomeView } from '@/models/module/ModuleNavigation';

import type { HeaderInput } from './Header';

/** What the header's back button does. Android's own button doesn't ask it. */
export type BackRule<Params> = (screen: HeaderInput<Params>) => void;

export const goHome: BackRule<unknown> = ({ navigation }) => replaceCurrentScreenWithHomeView(navigation);

/** One screen back; home where there is none, so that the button is never dead. */
export const leave: BackRule<unknown> = (screen) =>
  screen.hasScreenBelow ? goBack(screen.navigation) : goHome(screen);

export const leaveOrHomeFromLink: BackRule<FromLink> = (screen) =>
  screen.params.isDeepLinking ? goHome(screen) : leave(screen);
