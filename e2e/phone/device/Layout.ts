import { Direction, type Node } from 'yoga-layout/load';

import { applyStyle } from './applyStyle';
import { measureText } from './measureText';
import type { NativeView } from './NativeView';
import { newYogaNode } from './yoga';

export const SCREEN = { width: 390, height: 844 };

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** What a view with nothing in it measures by itself. */
const OWN_SIZES: Record<string, { width: number; height: number }> = {
  AndroidSwitch: { width: 48, height: 28 },
  RCTSwitch: { width: 51, height: 31 },
};

interface Entry {
  node: Node;
  view?: NativeView;
  parent?: Entry;
  children: Entry[];
  refused: string[];
}

const newEntry = (): Entry => ({ node: newYogaNode(), children: [], refused: [] });

/** Where the views stand. Only what has changed is laid out anew. */
export class Layout {
  private readonly root = newEntry();
  private readonly entries = new Map<number, Entry>();

  private isFreed = false;

  constructor(private readonly isRTL: boolean) {}

  update(views: NativeView[]) {
    // An app that was closed may still draw what it was about to.
    if (this.isFreed) return;
    this.setChildren(this.root, views);
    this.root.node.calculateLayout(SCREEN.width, SCREEN.height, this.isRTL ? Direction.RTL : Direction.LTR);
  }

  /** Within its parent. */
  boxOf({ tag }: NativeView): Box {
    const {
      left = 0,
      top = 0,
      width = 0,
      height = 0,
    } = this.entries.get(tag)?.node.getComputedLayout() ?? {};
    return { x: left, y: top, width: width || 0, height: height || 0 };
  }

  /** Within the screen, with nothing scrolled. */
  screenBoxOf(view: NativeView): Box {
    const box = this.boxOf(view);
    const parent = this.entries.get(view.tag)?.parent?.view;
    if (!parent || view.isModal) return box;
    const { x, y } = this.screenBoxOf(parent);
    return { ...box, x: x + box.x, y: y + box.y };
  }

  refusedStylesOf = ({ tag }: NativeView) => this.entries.get(tag)?.refused ?? [];

  /** Yoga's memory isn't collected. */
  free() {
    this.isFreed = true;
    for (const { node } of [this.root, ...this.entries.values()]) node.free();
    this.entries.clear();
  }

  private setChildren(parent: Entry, views: NativeView[]) {
    const children = views.filter(({ type }) => type !== 'RCTRawText').map((view) => this.entryOf(view));
    const before = parent.children;
    if (children.length === before.length && children.every((child, at) => child === before[at])) return;
    for (const { node } of before) parent.node.removeChild(node);
    children.forEach((child, at) => {
      parent.node.insertChild(child.node, at);
      child.parent = parent;
    });
    parent.children = children;
  }

  private entryOf(view: NativeView) {
    const entry = this.entries.get(view.tag) ?? newEntry();
    const before = entry.view;
    if (before === view) return entry;
    entry.view = view;
    this.entries.set(view.tag, entry);
    if (before?.props !== view.props) restyle(entry, view);

    const ownSize = OWN_SIZES[view.type];
    if (view.isText || view.isInput || ownSize) {
      if (!before) entry.node.setMeasureFunc((room) => ownSize ?? measureText(entry.view!, room));
      entry.node.markDirty();
    } else if (view.type !== 'RNSVGSvgView') this.setChildren(entry, view.children);
    return entry;
  }
}

function restyle(entry: Entry, view: NativeView) {
  // By way of a blank node, so that a style that has gone is forgotten.
  const styled = newYogaNode();
  entry.refused = applyStyle(styled, view);
  if (view.isModal) {
    styled.setWidth(SCREEN.width);
    styled.setHeight(SCREEN.height);
  }
  entry.node.copyStyle(styled);
  styled.free();
}
