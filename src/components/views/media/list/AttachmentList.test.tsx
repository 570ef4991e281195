import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeNavigator } from '@test/navigator';
import { signIn } from '@test/signIn';

import { currentNotice } from '@/components/notice/showNotice';
import { FileUtils } from '@/core/FileUtils';

import { AttachmentList } from './AttachmentList';
import type { AttachmentListProps } from './AttachmentListProps';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const apiUrl = 'api/pages/';
const file = (name: string, more = {}) => ({
  attachmentId: 1,
  fileUrl: `https://cdn.test/${name}`,
  fileExtension: name.split('.')[1],
  ...more,
});
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

async function show(props: Omit<AttachmentListProps, 'navigation'>) {
  const { navigation, opened } = fakeNavigator();
  await render(<AttachmentList navigation={navigation} {...props} />);
  return opened;
}

beforeEach(() => void signIn());
afterEach(() => jest.restoreAllMocks());

test('a row opens all attachments at its place, but only with a page service', async () => {
  const attachments = [file('a.pdf'), file('b.png')];
  const onAttachmentDeleteSelected = jest.fn();
  const opened = await show({ attachments, apiUrl, showDelete: true, onAttachmentDeleteSelected });
  await press('b.png');
  await press('Delete a.pdf');
  expect(opened).toMatchObject([
    { name: 'AttachmentView', params: { attachmentDetails: { attachments, index: 1, apiUrl } } },
  ]);
  expect(onAttachmentDeleteSelected).toHaveBeenCalledWith(attachments[0]);

  await show({ attachments });
  expect(screen.getByRole('button', { name: 'b.png' })).toBeDisabled();
});

test('only a downloadable file is downloaded, and only with the permission', async () => {
  const attachments = [file('a.pdf', { isDownloadable: true }), file('b.pdf')];
  const download = jest.spyOn(FileUtils, 'downloadAttachment').mockResolvedValue();
  jest.spyOn(FileUtils, 'mayDownload').mockResolvedValueOnce(false).mockResolvedValue(true);
  const opened = await show({
    attachments,
    apiUrl,
    showDownload: true,
    downloadOnItemClick: true,
    downloadAPI: 'buzz',
  });
  expect(screen.queryByRole('button', { name: 'Download b.pdf' })).toBeNull();

  await press('Download a.pdf');
  expect(currentNotice()).toMatchObject({ text: 'Permissions Mandatory!' });
  await press('b.pdf');
  expect(download).not.toHaveBeenCalled();
  await press('a.pdf');
  expect(download.mock.calls).toEqual([[attachments[0], 'buzz']]);
  expect(opened).toEqual([]);
});

test.each([
  ['image', 'a.png', 'a.png'],
  ['video', 'a.mp4', 'Play'],
  ['audio', 'a.mp3', 'Play Audio'],
])('without a page service, a tile of the strip opens its %s alone', async (type, name, button) => {
  const imageUrl = 'https://media.test/a';
  const opened = await show({
    attachments: [file(name, { mediaServiceUrl: imageUrl })],
    showOnlyPriority: true,
  });
  await act(() => screen.queryByTestId('videoSurface')?.props.onLoad({ duration: 4 }));
  await press(button);
  expect(opened).toMatchObject([{ name: 'ChatAttachmentView', params: { messageItem: { type, imageUrl } } }]);
  expect(screen.queryByRole('button', { name: 'Next attachment' })).toBeNull();
});

test('only documents and pictures show their first page in a thumbnail', async () => {
  const paged = { convertedPagesInfo: [{ pageUrl: 'https://cdn.test/1.png' }] };
  await show({
    attachments: [file('a.pdf', paged), file('b.pdf'), file('c.mp4', paged)],
    renderAsThumbnail: true,
  });
  expect(screen.getAllByTestId('firstPage')).toHaveLength(1);
});
