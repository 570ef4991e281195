import { Errata, loadYoga, type Node } from 'yoga-layout/load';

/** A node set up as React Native sets it up. There once `startYoga` has resolved. */
export let newYogaNode: () => Node;

export async function startYoga() {
  const Yoga = await loadYoga();
  const config = Yoga.Config.create();
  config.setErrata(Errata.All);
  config.setPointScaleFactor(3);
  newYogaNode = () => Yoga.Node.create(config);
}
