import type { SimpleTab } from '@/components/tabs/SimpleTabView';
import { ModuleAttributesTabView } from '@/components/views/moduleDetails/tabs/ModuleAttributesTabView';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { ShareTypes } from '@/models/codes/buzzCodes';
import { Piece } from '@/navigation/Piece';

import type { ActivityListProps } from './ActivityListProps';

/** The tabs beside the activities, as far as the module has anything for them. */
export function otherTabsOf({ moduleData, navigation }: ActivityListProps): SimpleTab[] {
  const { module, terms } = texts();
  const attributes = moduleData.getAvailablePublicAttributes(
    moduleData.discoverabilityData.moduleAttributeValues,
  );
  const hasBuzz =
    AppConfig.getOnlineStatus() &&
    AppConfig.isBuzzAvailable() &&
    moduleData.getMetaInformation().isBuzzEnabled !== false;

  return [
    attributes.length > 0 && {
      index: 1,
      text: module.attributesText,
      toRender: <ModuleAttributesTabView moduleData={moduleData} />,
    },
    hasBuzz && {
      index: 2,
      text: terms.buzz,
      toRender: (
        <Piece
          of="BuzzListView"
          contextName={moduleData.name}
          contextId={moduleData.moduleId}
          shareType={ShareTypes.SPECIFIC_MODULE}
          navigation={navigation}
          isInsideModule
        />
      ),
    },
  ].filter((tab) => tab !== false);
}
