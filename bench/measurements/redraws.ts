import type { Page } from '@playwright/test';

import { todoCount } from '../../e2e/driver/todoCount';
import type { Measure } from '../Bench';

type Counts = Record<string, number>;
type Watched = Window & { drawn: Counts };

/** A widget's answer, or a new unread count, must draw no other widget. */
export const measure: Measure = ({ withApp }) =>
  withApp(async (app) => {
    const { page } = app;
    // High enough for every widget to be seen, and so to be there.
    await page.setViewportSize({ width: 390, height: 3200 });
    await page.addInitScript(countDrawings);
    // The banner would turn by itself in the middle of a count.
    await page.addInitScript('window.setInterval = () => 0');
    let answerTodo!: () => void;
    const mayAnswer = new Promise<void>((allow) => (answerTodo = allow));
    await page.route('**/getPagedToDoList*', (request) => mayAnswer.then(() => request.continue()));

    await app.start();
    await app.signIn();
    await page.waitForFunction(
      () =>
        document.querySelectorAll('[data-testid="home-tab"] [role="progressbar"]:not([aria-valuenow])')
          .length === 1,
    );

    const { todo = 0, ...byAnswer } = await drawnDuring(page, async () => {
      answerTodo();
      await todoCount(page).waitFor();
    });
    if (todo === 0) throw new Error('The count is blind: it missed the widget that was answered.');

    const byCount = await drawnDuring(page, async () => {
      await page.evaluate(() => window.tovrin.core.EventBus.fire('inappnotification:refresh', 7));
      await page.getByRole('button', { name: 'Notifications (7)' }).waitFor();
    });

    const sum = (counts: Counts) => Object.values(counts).reduce((all, count) => all + count, 0);
    return [
      { name: "Parts of other widgets drawn when one widget's answer comes", value: sum(byAnswer), unit: '' },
      { name: '  of that widget itself', value: todo, unit: '' },
      { name: 'Parts of widgets drawn when the unread count changes', value: sum(byCount), unit: '' },
    ];
  });

async function drawnDuring(page: Page, work: () => Promise<void>) {
  // Pictures fade in and counts turn for a second.
  await page.waitForTimeout(1500);
  await page.evaluate(() => void ((window as unknown as Watched).drawn = {}));
  await work();
  return page.evaluate(() => (window as unknown as Watched).drawn);
}

/** Runs in the page before its scripts. React tells its developer tools of every commit, in a release build too. */
function countDrawings() {
  interface Fiber {
    flags: number;
    child: Fiber | null;
    sibling: Fiber | null;
    alternate: Fiber | null;
    memoizedProps?: { entry?: { widgetKey?: string } } | null;
  }
  const PERFORMED_WORK = 1;
  const watched = Object.assign(window, { drawn: {} as Counts });

  function visit(fiber: Fiber, outerKey?: string) {
    const key = outerKey ?? fiber.memoizedProps?.entry?.widgetKey;
    if (key && fiber.flags & PERFORMED_WORK) watched.drawn[key] = (watched.drawn[key] ?? 0) + 1;
    // Children that both trees share were skipped, and still carry the marks of an earlier commit.
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child, key);
  }

  Object.assign(window, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_id: number, root: { current: Fiber }) => visit(root.current),
    },
  });
}
