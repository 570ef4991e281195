import type { Page } from '@playwright/test';

/** The "(12)" behind the title of home's to-do widget. It shows once the answer has come. */
export const todoCount = (page: Page) => page.getByTestId(/-my-todo-widget$/).getByText(/^\(\d+\)$/);
