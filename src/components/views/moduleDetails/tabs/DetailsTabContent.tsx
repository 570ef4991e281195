import { type ComponentProps, use } from 'react';

import { EmptyView } from '@/components/lists/EmptyView';
import { AppLoader } from '@/components/motion/AppLoader';
import { ModuleActivitiesTabView } from '@/components/views/classroom/tabs/ModuleActivitiesTabView';
import { ModuleBuzzTabView } from '@/components/views/classroom/tabs/ModuleBuzzTabView';
import { ModuleUsersTabView } from '@/components/views/classroom/tabs/ModuleUsersTabView';
import { ModuleDetailsViewContext } from '@/components/views/moduleDetails/ModuleDetailsViewContext';
import type { Navigator } from '@/core/navigateTo';
import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import type { ModuleDetailsViewContext as DetailsOfModule } from '@/models/module/ModuleDetailsViewContext';
import { Piece } from '@/navigation/Piece';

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
      if (context.summary) return <Awaited {...context.summary} />;
      return <Piece of="ModuleBatchesTabView" {...context} navigation={navigation} />;
    case 'BuzzTabView':
      return <ModuleBuzzTabView moduleData={moduleData} navigation={navigation} />;
  }
}

const Awaited = ({ problem, retry }: NonNullable<DetailsOfModule['summary']>) =>
  problem ? <EmptyView isSVG showRetryButton text={problem} onPressRetryButton={retry} /> : <AppLoader />;
