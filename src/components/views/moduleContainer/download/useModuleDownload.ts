import { useEffect, useState } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { AppConfig } from '@/core/AppConfig';
import type { Notice } from '@/core/services';
import { isSignedIn } from '@/core/user/isSignedIn';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';

import { type DownloadOutcome, makeModuleOffline, type StoredCopy, storedCopyOf } from './moduleDownload';

export const ModuleDownloadState = {
  YET_TO_DOWNLOAD: 1,
  DOWNLOADING: 2,
  DOWNLOADED: 3,
  RE_DOWNLOAD: 4,
} as const;
export type ModuleDownloadState = (typeof ModuleDownloadState)[keyof typeof ModuleDownloadState];

const STATES: Record<StoredCopy, ModuleDownloadState> = {
  none: ModuleDownloadState.YET_TO_DOWNLOAD,
  current: ModuleDownloadState.DOWNLOADED,
  outdated: ModuleDownloadState.RE_DOWNLOAD,
};

/** A download outlasts the screen that started it: the next visit finds it here. */
const running = new Map<string, Promise<void>>();

export function useModuleDownload(module: LearnerModule, moduleImageUrl?: string | null) {
  const user = AppConfig.getAppUser();
  const key = [user?.dbPointer, user?.userName, module.moduleId].join('/');
  const [copy, setCopy] = useState<StoredCopy>('none');
  const [download, setDownload] = useState(() => running.get(key));

  useEffect(() => {
    let isWanted = true;
    async function follow() {
      await download;
      const stored = await storedCopyOf(module).catch((): StoredCopy => 'none');
      if (!isWanted) return;
      setCopy(stored);
      setDownload(undefined);
    }
    void follow();
    return () => {
      isWanted = false;
    };
  }, [download, module]);

  function onPressDownloadIcon() {
    if (!running.has(key)) {
      const started = downloadAndTell(module, moduleImageUrl).finally(() => running.delete(key));
      running.set(key, started);
    }
    setDownload(running.get(key));
  }

  return { downloadState: download ? ModuleDownloadState.DOWNLOADING : STATES[copy], onPressDownloadIcon };
}

async function downloadAndTell(module: LearnerModule, moduleImageUrl?: string | null) {
  const user = AppConfig.getAppUser();
  const outcome = await makeModuleOffline(module, moduleImageUrl).catch(() => 'failed' as const);
  // Whoever has signed in meanwhile knows nothing of it.
  if (user && isSignedIn(user)) showNotice(noticeOf(outcome, module.name));
}

function noticeOf(outcome: DownloadOutcome | 'failed', moduleName: string): Notice {
  const { common, module } = texts();
  const fill = (text: string) => stringTemplateParser(text, { moduleName });
  switch (outcome) {
    case 'stored':
      return { text: fill(module.alert.moduleAvailableInOffline), color: 'WARNING', duration: 'short' };
    case 'notQualified':
      return { text: fill(module.alert.noDocumentInActivity), color: 'WARNING' };
    case 'noFiles':
      return { text: fill(module.alert.noDocumentInActivity), color: 'WARNING', duration: 'short' };
    case 'failed':
      return { text: common.downloadError, color: 'ALERT' };
  }
}
