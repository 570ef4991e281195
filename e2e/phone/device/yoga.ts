import { Errata, loadYoga, type Node } from 'yoga-layout/load';

/** A node set up as React Native sets it up. There once `startYoga` has resolved. */
export let newYogaNode: () => Node;

async function loadNodes() {
  const Yoga = await loadYoga();
  const config = Yoga.Config.create();
  config.setErrata(Errata.All);
  // Not to whole pixels: far down a page, texts that aren't laid out anew would grow from layout to layout. A phone
  // reads only the nodes that are.
  config.setPointScaleFactor(0);
  newYogaNode = () => Yoga.Node.create(config);
}

let started: Promise<void> | undefined;
export const startYoga = () => (started ??= loadNodes());
