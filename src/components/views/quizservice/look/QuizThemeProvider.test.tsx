import { storedTexts } from '@test/platform/storage/keyValueStore';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { AppConfig } from '@/core/AppConfig';

import { QuizThemeProvider } from './QuizThemeProvider';
import { QuizThemeSwitch } from './QuizThemeSwitch';

async function openAs(userId: number) {
  jest.spyOn(AppConfig, 'getAppUser').mockReturnValue({ userId } as ReturnType<typeof AppConfig.getAppUser>);
  render(
    <QuizThemeProvider>
      <QuizThemeSwitch />
    </QuizThemeProvider>,
  );
  await act(async () => {});
}

afterEach(() => jest.restoreAllMocks());

test('a theme is stored only when it is picked, and comes back for that learner alone', async () => {
  await openAs(7);
  expect([...storedTexts]).toEqual([]);
  fireEvent.press(screen.getByText('Dark Mode'));
  expect([...storedTexts]).toEqual([['quiz-theme-7', 'dark']]);

  await openAs(7);
  expect(screen.getByRole('radio', { name: 'Dark Mode' })).toBeChecked();
  await openAs(8);
  expect(screen.getByRole('radio', { name: 'Light Mode' })).toBeChecked();
});
