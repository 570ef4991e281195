import type { Measure } from '../Bench';

interface Counts {
  handle: number;
  rest: number;
}
type Watched = Window & { drawn: Counts };

/** Between the start of a touch on the seek bar and its end, only the thumb and its bubble may be drawn. */
export const measure: Measure = ({ sandbox, withApp }) =>
  withApp(async (app) => {
    const { page } = app;
    sandbox.orders.changeVideo(1014, { questions: [] });
    await page.addInitScript(countDrawings);
    await app.start();
    await app.signIn();
    await app.open('ActivitiesView', { selectedModule: { moduleId: 101, moduleType: 1 } });
    await page.getByTestId('activity-row-1014').click();
    await page.getByRole('button', { name: 'Show controls' }).click();

    const bar = (await page.getByTestId('seekBar').boundingBox())!;
    const y = bar.y + bar.height / 2;
    await page.mouse.move(bar.x + 20, y);
    await page.mouse.down();
    await page.getByRole('button', { name: 'Play', exact: true }).waitFor();
    // The controls and the play sign fade in.
    await page.waitForTimeout(1000);
    await page.evaluate(() => void ((window as unknown as Watched).drawn = { handle: 0, rest: 0 }));
    await page.mouse.move(bar.x + bar.width - 20, y, { steps: 30 });
    await page.waitForTimeout(1000);

    const { handle, rest } = await page.evaluate(() => (window as unknown as Watched).drawn);
    if (handle === 0) throw new Error('The count is blind: it missed the thumb.');
    return [
      { name: 'Parts of the video player drawn again while its seek bar is dragged', value: rest, unit: '' },
    ];
  });

/** Runs in the page before its scripts. React tells its developer tools of every commit, in a release build too. */
function countDrawings() {
  interface Fiber {
    flags: number;
    child: Fiber | null;
    sibling: Fiber | null;
    alternate: Fiber | null;
    memoizedProps?: { onLoadVideo?: unknown; onSeekBarSeeked?: unknown; currentTime?: number } | null;
  }
  const PERFORMED_WORK = 1;
  const watched = Object.assign(window, { drawn: { handle: 0, rest: 0 } });

  function visit(fiber: Fiber, outerPart?: keyof Counts) {
    const props = fiber.memoizedProps;
    let part = props?.onLoadVideo ? 'rest' : outerPart;
    if (props?.onSeekBarSeeked && props.currentTime !== undefined) part = 'handle';
    if (part && fiber.flags & PERFORMED_WORK) watched.drawn[part]++;
    // Children that both trees share were skipped, and still carry the marks of an earlier commit.
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child, part);
  }

  Object.assign(window, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_id: number, root: { current: Fiber }) => visit(root.current),
    },
  });
}
