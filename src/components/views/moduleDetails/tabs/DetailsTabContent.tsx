import { type ComponentProps, use } from 'react';

import { EmptyView } from '@/components/lists/EmptyView';
import { ModuleActivitiesTabView } from '@/components/views/classroom/tabs/ModuleActivitiesTabView';
import { ModuleUsersTabView } from '@/components/views/classroom/tabs/ModuleUsersTabView';
import { ModuleDetailsViewContext } from '@/components/views/moduleDetails/ModuleDetailsViewContext';
import type { Navigator } from '@/core/navigateTo';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { ShareTypes } from '@/models/codes/buzzCodes';
import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import { hasPiece, Piece } from '@/navigation/Piece';

import type { DetailsTab } from './detailsTabs';
import { ModuleAttributesTabView } from './ModuleAttributesTabView';
import { ModuleDescriptionTabView } from './ModuleDescriptionTabView';

interface Props {
  route: { name: DetailsTab };
  navigation: Navigator & ComponentProps<typeof ModuleUsersTabView>['navigation'];
}

export function DetailsTabContent({ route, navigation }: Props) {
  const context = use(ModuleDetailsViewContext);
  const { moduleData, enrollStatus } = context;

  switch (route.name) {
    case 'DescriptionTabItem':
      return <ModuleDescriptionTabView moduleData={moduleData} />;
    case 'AttributesTabItem':
      return <ModuleAttributesTabView moduleData={moduleData} />;
    case 'ActivitiesTabItem':
      return (
        <ModuleActivitiesTabView
          moduleData={moduleData}
          navigation={navigation}
          enrollStatus={enrollStatus}
          allowActivitySelection={
            enrollStatus === EnrollmentStatus.COMPLETED && !moduleData.isClassRoomModule()
          }
          onUpdateLanguagesCountForActivities={context.onUpdateLanguagesCountForActivities}
        />
      );
    case 'UsersTabView':
      return <ModuleUsersTabView moduleData={moduleData} navigation={navigation} />;
    case 'BatchesTabView':
      return hasPiece('ModuleBatchesTabView') ? (
        <Piece of="ModuleBatchesTabView" key={context.enrolledBatchId} {...context} navigation={navigation} />
      ) : (
        <EmptyView
          isSVG
          text={CurrentLanguage.stringTemplateParser(texts().module.emptyView.noBatchChoice)}
        />
      );
    case 'BuzzTabView':
      return (
        <Piece
          of="BuzzListView"
          contextName={moduleData.name}
          contextId={moduleData.moduleId}
          navigation={navigation}
          shareType={ShareTypes.SPECIFIC_MODULE}
          isInsideModule
          canAddBuzz
          isFromModuleView
        />
      );
  }
}
