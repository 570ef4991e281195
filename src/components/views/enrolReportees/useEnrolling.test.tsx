import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { LearnerModule } from '@/models/module/LearnerModule';

import { useEnrolling } from './useEnrolling';

test('people chosen in quick succession are enrolled one after the other, each once, whoever fails', async () => {
  signIn();
  const sent = stubServer({
    // The second fails, and of the third only the answer is lost.
    publishToReportees: ({ body }) => (body!.includes('[6]') ? true : status(500)),
    getReporteesForModuleEnrollment: () => ({
      reporteeList: [
        { userId: '7', isAlreadyEnrolled: 'False' },
        { userId: '8', isAlreadyEnrolled: 'True' },
      ],
    }),
  });
  const reload = jest.fn(async () => {});
  const module = new LearnerModule({ moduleId: 118, moduleType: 2 });
  const { result } = renderHook(() => useEnrolling(module, undefined, reload));

  act(() => [6, 7, 7, 8].forEach((userId) => result.current.enrol({ userId })));
  expect(result.current.busyUserIds).toEqual([6, 7, 8]);
  await waitFor(() => expect(result.current.busyUserIds).toEqual([]));

  const enrolled = sent.flatMap(({ body }) => (body ? [JSON.parse(body).selectedLearnerIds] : []));
  expect(enrolled).toEqual([[6], [7], [8]]);
  expect(reload).toHaveBeenCalledTimes(2);
});
