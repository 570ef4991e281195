import { type ComponentType, createElement } from 'react';

import { type DeclaredPieces, slots } from './slots';

type PieceName = keyof DeclaredPieces;

/** Draws what a feature has put under this name, with the other props. In a test that hasn't filled it, it draws nothing. */
export function Piece<Name extends PieceName>({ of, ...props }: { of: Name } & DeclaredPieces[Name]) {
  const Filling = slots.pieces[of]?.() as ComponentType<object> | undefined;
  return Filling ? createElement(Filling, props) : null;
}
