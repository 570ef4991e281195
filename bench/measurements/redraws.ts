import type { Page } from '@playwright/test';

import { todoCount } from '../../e2e/driver/todoCount';
import type { Measure } from '../Bench';
import { noteDrawnPages, type Watched } from '../noteDrawnPages';

type Counts = Record<string, number>;

/** A widget's answer, or a new unread count, must draw no other widget. */
export const measure: Measure = ({ withApp }) =>
  withApp(async (app) => {
    const { page } = app;
    // Far higher than home: a widget is there once it has been seen.
    await page.setViewportSize({ width: 390, height: 12_000 });
    await page.addInitScript(noteDrawnPages, ['entry', 'widgetKey']);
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
  await page.evaluate(() => (window as unknown as Watched).drawnPages.clear());
  await work();
  return page.evaluate((): Counts => Object.fromEntries((window as unknown as Watched).drawnPages));
}
