import type { ShareContent, ShareResult } from '@/platform/share/ShareContent';

export const showShareSheet = jest.fn(
  async (_content: ShareContent, _options?: object): Promise<ShareResult> => ({ action: 'sharedAction' }),
);
export const openInViewer = jest.fn(async (_path: string, _mimeType: string) => {});
