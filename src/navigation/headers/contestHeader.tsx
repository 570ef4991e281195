import type { Navigator } from '@/core/navigateTo';
import type { RouteParams } from '@/core/tables/routeParams';
import { Piece } from '@/navigation/Piece';

import type { Header } from './Header';
import { byHeaderTitle, standard } from './standard';

type Params = NonNullable<RouteParams['ContestView']>;

declare module '@/navigation/slots' {
  interface DeclaredPieces {
    /** The whole header of a contest page without a title, top inset and way back included. */
    ContestSwitchHeader: { route: { params: Params }; navigation: Navigator };
  }
}

export const contestHeaderFloats = ({ headerTransparent }: Params) => headerTransparent !== false;

export const contestHeader: Header<Params> = (screen) => {
  const { params, navigation } = screen;
  if (!params.headerTitle)
    return <Piece of="ContestSwitchHeader" route={{ params }} navigation={navigation} />;

  return standard<Params>({
    title: byHeaderTitle,
    tone: contestHeaderFloats(params) ? 'clear' : 'brand',
    style: ({ headerStyle }) => headerStyle,
  })(screen);
};
