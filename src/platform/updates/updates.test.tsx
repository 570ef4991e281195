import { addUpdatesStateChangeListener, type UpdatesNativeStateChangeEvent } from 'expo-updates';

import { downloadUpdate } from './updates';

jest.mock('expo-updates', () => ({
  addUpdatesStateChangeListener: jest.fn(() => ({ remove() {} })),
  fetchUpdateAsync: () => new Promise(() => {}),
}));

test('a download whose other files are on the device already does not look finished', () => {
  const onProgress = jest.fn();
  void downloadUpdate(onProgress);
  const [tell] = jest.mocked(addUpdatesStateChangeListener).mock.lastCall!;
  for (const downloadProgress of [0.3, 0.98])
    tell({ context: { isDownloading: true, downloadProgress } } as UpdatesNativeStateChangeEvent);
  expect(onProgress.mock.calls).toEqual([[0.3], [0.9]]);
});
