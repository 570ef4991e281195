import { useSyncExternalStore } from 'react';

import { AppConfig } from '@/core/AppConfig';
import { onConnectionChange } from '@/core/connection';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { HeaderButton } from '@/navigation/headers/HeaderButton';
import { AppImages } from '@/theme/AppImages';

import { areAllDownloadable } from './moduleDownload';
import { ModuleDownloadState, useModuleDownload } from './useModuleDownload';

interface ModuleDownloadProps {
  module: LearnerModule;
  /** The picture's address as the container has it, not that of its offline copy. */
  moduleImageUrl?: string | null;
  isHostedModule?: boolean;
}

const GLYPHS = {
  [ModuleDownloadState.YET_TO_DOWNLOAD]: AppImages.downloadSVG,
  [ModuleDownloadState.DOWNLOADING]: AppImages.downloadSVG,
  [ModuleDownloadState.DOWNLOADED]: AppImages.downloaded,
  [ModuleDownloadState.RE_DOWNLOAD]: AppImages.replaySVG,
};

/** Keeps a whole self-paced module, the only kind that opens without a network. Draws nothing where it can't. */
export function ModuleDownloadButton({ module, moduleImageUrl, isHostedModule }: ModuleDownloadProps) {
  const isOnline = useSyncExternalStore(onConnectionChange, AppConfig.getOnlineStatus);
  const isOffered =
    isOnline &&
    module.isSelfPaced() &&
    !isHostedModule &&
    AppConfig.getAppUser()?.allowOffline() &&
    areAllDownloadable(module.activities);
  return isOffered ? (
    <DownloadButton key={module.moduleId} module={module} moduleImageUrl={moduleImageUrl} />
  ) : null;
}

function DownloadButton({ module, moduleImageUrl }: ModuleDownloadProps) {
  const { downloadState, onPressDownloadIcon } = useModuleDownload(module, moduleImageUrl);
  const isDownloaded = downloadState === ModuleDownloadState.DOWNLOADED;

  return (
    <HeaderButton
      testID="module-download"
      glyph={GLYPHS[downloadState]}
      label={isDownloaded ? texts().common.downloadedText : texts().header.download}
      disabled={isDownloaded}
      isBusy={downloadState === ModuleDownloadState.DOWNLOADING}
      onPress={onPressDownloadIcon}
    />
  );
}
