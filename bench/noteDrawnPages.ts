export type Watched = Window & { drawnPages: Map<unknown, number> };

/**
 * Runs in the page before its scripts. React tells its developer tools of every commit, in a release build too.
 * A page (or widget) is known by the value at `path` in its props; its drawn parts are counted.
 */
export function noteDrawnPages(path: string[]) {
  interface Fiber {
    flags: number;
    child: Fiber | null;
    sibling: Fiber | null;
    alternate: Fiber | null;
    memoizedProps?: unknown;
  }
  const PERFORMED_WORK = 1;
  const { drawnPages } = Object.assign(window, { drawnPages: new Map<unknown, number>() });

  function visit(fiber: Fiber, outerPage?: unknown) {
    const index = outerPage ?? path.reduce((value, key) => Object(value)[key], fiber.memoizedProps);
    if (index !== undefined && fiber.flags & PERFORMED_WORK)
      drawnPages.set(index, (drawnPages.get(index) ?? 0) + 1);
    // Children that both trees share were skipped, and still carry the marks of an earlier commit.
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child, index);
  }

  Object.assign(window, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_id: number, root: { current: Fiber }) => visit(root.current),
    },
  });
}
