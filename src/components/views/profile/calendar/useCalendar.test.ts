import { act, renderHook, waitFor } from '@testing-library/react-native';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { currentNotice } from '@/components/notice/showNotice';

import { useAllModules, useEnrolledModules } from './useCalendar';

const due = (moduleId: number) => ({
  moduleId,
  moduleType: 1,
  moduleDate: new Date(2026, 2, 5).toISOString(),
});

beforeEach(() => void signIn());

test("the calendar does without the partners' names", async () => {
  const sent = stubServer({
    getAllProviders: () => status(500),
    getAllModulesForLearnerCalendar: () => ({ moduleItems: [due(1)] }),
  });
  const { result } = renderHook(useEnrolledModules);
  await waitFor(() => expect(Object.keys(result.current.data ?? {})).toEqual(['2026-03-05']));
  expect(sent.at(-1)?.body).toBe('[1001]');
});

test('when the upcoming modules fail, the own ones stay, and a notice asks again', async () => {
  let isDown = true;
  stubServer({ getUpcomingModules: () => (isDown ? status(500) : { moduleItems: [due(2)] }) });
  const enrolled = {};
  const { result } = renderHook(() => useAllModules(enrolled));
  expect(result.current).toEqual({ modules: enrolled, isLoadingUpcoming: true });
  await waitFor(() => expect(currentNotice()?.action?.text).toBe('Try Again'));
  expect(result.current).toEqual({ modules: enrolled, isLoadingUpcoming: false });

  isDown = false;
  act(() => currentNotice()?.action?.onPress?.());
  await waitFor(() => expect(Object.keys(result.current.modules)).toEqual(['2026-03-05']));
});
