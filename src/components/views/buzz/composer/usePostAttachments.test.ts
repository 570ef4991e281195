import { act, renderHook } from '@testing-library/react-native';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { usePostAttachments } from './usePostAttachments';

test('a post waits until the server has taken in its file, and a failure costs no second upload', async () => {
  signIn();
  const answers = [status(502), status(502), new Response('kept')];
  const sent = stubServer({ updateAttachmentState: () => answers.shift() });
  const { result } = renderHook(() => usePostAttachments([]));
  act(() => result.current.attach({ attachmentId: 5, fileName: 'pump.plan.pdf' }));

  expect(await act(() => result.current.settled())).toBeUndefined();
  const file = expect.objectContaining({ attachmentId: 5, fileExtension: 'pdf' });
  expect(result.current.attachments).toEqual([file]);
  for (let tries = 0; tries < 2; tries++) expect(await act(() => result.current.settled())).toEqual([file]);
  expect(sent).toHaveLength(3);
});
