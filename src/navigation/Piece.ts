import { type ComponentType, createElement } from 'react';

import { type DeclaredPieces, slots } from './slots';

type PieceName = keyof DeclaredPieces;

/** Draws what a feature has put under this name, with the other props. An empty piece draws nothing. */
export function Piece<Name extends PieceName>({ of, ...props }: { of: Name } & DeclaredPieces[Name]) {
  const Filling = slots.pieces[of]?.() as ComponentType<object> | undefined;
  return Filling ? createElement(Filling, props) : null;
}

/** For the tab or menu entry of a piece, which is left out while the piece is empty. It loads nothing. */
export const hasPiece = (name: PieceName) => slots.pieces[name] !== undefined;
