import {
  Align,
  Direction,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  Overflow,
  PositionType,
  Wrap,
  type Node,
} from 'yoga-layout/load';

import type { NativeView } from './NativeView';

/** False for a value that a phone doesn't understand. */
type Setter = (node: Node, value: unknown) => boolean;

const pascal = (text: string) => text.replace(/(?:^|-)(\w)/g, (_, letter: string) => letter.toUpperCase());

const length =
  (set: (node: Node, value: number) => unknown): Setter =>
  (node, value) => {
    const isLength = typeof value === 'number' || /^(auto|-?[\d.]+%)$/.test(String(value));
    if (isLength) set(node, value as number);
    return isLength;
  };

const choice =
  (choices: object, set: (node: Node, value: number) => void): Setter =>
  (node, value) => {
    const name = pascal(String(value)).toLowerCase();
    const chosen = Object.entries(choices).find(([key]) => key.toLowerCase() === name);
    if (chosen) set(node, chosen[1]);
    return Boolean(chosen);
  };

const SETTERS: Record<string, Setter> = {
  width: length((node, value) => node.setWidth(value)),
  height: length((node, value) => node.setHeight(value)),
  minWidth: length((node, value) => node.setMinWidth(value)),
  minHeight: length((node, value) => node.setMinHeight(value)),
  maxWidth: length((node, value) => node.setMaxWidth(value)),
  maxHeight: length((node, value) => node.setMaxHeight(value)),
  flex: length((node, value) => node.setFlex(value)),
  flexGrow: length((node, value) => node.setFlexGrow(value)),
  flexShrink: length((node, value) => node.setFlexShrink(value)),
  flexBasis: length((node, value) => node.setFlexBasis(value)),
  aspectRatio: length((node, value) => node.setAspectRatio(value)),
  gap: length((node, value) => node.setGap(Gutter.All, value)),
  rowGap: length((node, value) => node.setGap(Gutter.Row, value)),
  columnGap: length((node, value) => node.setGap(Gutter.Column, value)),
  flexDirection: choice(FlexDirection, (node, value) => node.setFlexDirection(value)),
  flexWrap: choice(Wrap, (node, value) => node.setFlexWrap(value)),
  justifyContent: choice(Justify, (node, value) => node.setJustifyContent(value)),
  alignItems: choice(Align, (node, value) => node.setAlignItems(value)),
  alignSelf: choice(Align, (node, value) => node.setAlignSelf(value)),
  alignContent: choice(Align, (node, value) => node.setAlignContent(value)),
  overflow: choice(Overflow, (node, value) => node.setOverflow(value)),
  display: choice(Display, (node, value) => node.setDisplay(value)),
  direction: choice(Direction, (node, value) => node.setDirection(value)),
  position: choice(PositionType, (node, value) => node.setPositionType(value)),
  fontSize: (_, value) => typeof value === 'number',
  lineHeight: (_, value) => typeof value === 'number',
};

// Right to left, phones take "left" for the start.
const EDGES = {
  '': Edge.All,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Left: Edge.Start,
  Right: Edge.End,
  Start: Edge.Start,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Inline: Edge.Horizontal,
  InlineStart: Edge.Start,
  InlineEnd: Edge.End,
  Block: Edge.Vertical,
};
for (const [side, edge] of Object.entries(EDGES)) {
  SETTERS[`margin${side}`] = length((node, value) => node.setMargin(edge, value));
  SETTERS[`padding${side}`] = length((node, value) => node.setPadding(edge, value));
  SETTERS[`border${side}Width`] = length((node, value) => node.setBorder(edge, value));
  const inset = /^(Top|Bottom|Left|Right|Start|End)$/.test(side) ? side.toLowerCase() : `inset${side}`;
  SETTERS[inset] = length((node, value) => node.setPosition(edge, value));
}

/** Gives the styles that mean nothing to a phone. */
export function applyStyle(node: Node, { props }: NativeView): string[] {
  return Object.entries(props)
    .filter(([key, value]) => value != null && SETTERS[key]?.(node, value) === false)
    .map(([key, value]) => `${key}: ${JSON.stringify(value)}`);
}
