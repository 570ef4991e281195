import { Glyph } from '@/components/images/Glyph';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { showLockedMessage, showModuleDeleteAlert } from './cardAlerts';
import { activitiesText, completedPeopleText } from './cardCounts';
import { cardLayout } from './cardLayout';
import { cardPicture } from './cardPicture';
import { getModuleCompletionDetails } from './dueWording';
import { isSPOCClient } from './isSPOCClient';
import type { ModuleCardProps } from './ModuleCardProps';
import { CardDescription } from './parts/CardDescription';
import { CardFacts } from './parts/CardFacts';
import { CardTags } from './parts/CardTags';
import { CornerButton } from './parts/CornerButton';
import { getOptionsButton } from './parts/getOptionsButton';
import { RowCard } from './parts/RowCard';
import { CompactStatusLine, StatusLine } from './parts/StatusLine';
import { TallCard } from './parts/TallCard';
import { VersionTag } from './parts/VersionTag';

export function SelfPacedModuleItem(props: ModuleCardProps) {
  const { moduleData: module, availableOffline, fromOffline, showDueInfo, showAll } = props;
  const layout = cardLayout(props);
  const isLocked = !module.isAccessible && layout !== 'explore' && layout !== 'completed';
  const onPress = isLocked ? () => showLockedMessage(module) : props.onPress;
  const progress = fromOffline ? undefined : module.completionPercentage;
  const card = { module, picture: cardPicture(module), isLocked, onPress, progress };
  const status = isSPOCClient() ? undefined : getModuleCompletionDetails(module);
  const statusLine = status && <StatusLine {...status} />;

  switch (layout) {
    case 'toDo':
      return (
        <RowCard
          {...card}
          buttons={[getOptionsButton(props), fromOffline && <DeleteButton key="delete" {...props} />]}
          footer={showDueInfo && statusLine}
        >
          <CardTags module={module} />
          <VersionTag module={module} />
        </RowCard>
      );
    case 'explore':
      return (
        <RowCard {...card} progress={undefined}>
          <CardDescription module={module} lines={3} />
          <VersionTag module={module} />
          <CardFacts module={module} counts={[activitiesText(module, showAll)]} />
        </RowCard>
      );
    case 'completed':
      return (
        <RowCard {...card} footer={statusLine}>
          <CardTags module={module} />
          <VersionTag module={module} />
          <CardFacts module={module} />
        </RowCard>
      );
    case 'dashboard':
      return (
        <TallCard
          {...card}
          inGrid={props.inGrid}
          footer={
            showDueInfo && status && <CompactStatusLine {...status} text={status.note ?? status.label} />
          }
        >
          <VersionTag module={module} />
        </TallCard>
      );
    case 'default':
      return (
        <RowCard
          {...card}
          mark={availableOffline && <DownloadedMark />}
          buttons={[module.completionPercentage < 100 && getOptionsButton(props)]}
          footer={statusLine}
        >
          <CardDescription module={module} />
          <VersionTag module={module} />
          <CardTags module={module} skillOnly />
          <CardFacts
            module={module}
            counts={
              props.hideModuleInfo ? [] : [activitiesText(module, showAll), completedPeopleText(module)]
            }
          />
        </RowCard>
      );
  }
}

function DeleteButton({ moduleData, onModuleRemove }: ModuleCardProps) {
  return (
    <CornerButton
      glyph={AppImages.trash}
      label={`${texts().common.deleteText}: ${moduleData.name}`}
      testID={`module-delete-${moduleData.moduleId}`}
      onPress={() => showModuleDeleteAlert(moduleData, onModuleRemove)}
    />
  );
}

function DownloadedMark() {
  if (PlatformUtils.isiOS() || !AppConfig.getAppUser()?.allowOffline()) return null;
  return (
    <Glyph
      name={AppImages.downloaded}
      color={brandOn(CurrentTheme.Theme.WHITE)}
      accessibilityLabel={texts().common.downloadedText}
    />
  );
}
