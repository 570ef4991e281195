type Movable = Node & { moveBefore?: (node: Node, before: Node | null) => void };

let isDone = false;

/**
 * A screen that comes up from under others changes its place among them. React does that by inserting it again, at which
 * a browser scrolls all that is in it back to its start, and loads its pages anew; a phone doesn't.
 */
export function letScreensMove() {
  if (isDone) return;
  isDone = true;
  const { insertBefore } = Node.prototype;
  const move = (parent: Movable, node: Node, before: Node | null) => {
    const isMoved = parent.isConnected && node.parentNode === parent;
    if (isMoved && parent.moveBefore) {
      // Hidden until now, it finds back to where it was scrolled to only as it is laid out.
      if (node instanceof HTMLElement) node.getBoundingClientRect();
      parent.moveBefore(node, before);
    } else insertBefore.call(parent, node, before);
    return node;
  };
  Object.assign(Node.prototype, {
    insertBefore(this: Movable, node: Node, before: Node | null) {
      return move(this, node, before);
    },
    appendChild(this: Movable, node: Node) {
      return move(this, node, null);
    },
  });
}
