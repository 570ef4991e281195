import type { ComponentProps } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { outlines } from '@/components/skeletons/outlines';
import type { Navigator } from '@/core/navigateTo';

import { idOf } from './moduleSources';
import { PickedModuleCard } from './PickedModuleCard';
import type { PickedModule } from './pickedModules';

interface Props {
  modules: readonly PickedModule[];
  navigation: Navigator;
  /** Without it the cards only show. */
  onRemove?: (module: PickedModule) => void;
  contentContainerStyle?: ComponentProps<typeof PagedList>['contentContainerStyle'];
}

/** The modules that are chosen, each with its way out of the choice. */
export const PickedModuleGrid = ({ modules, navigation, onRemove, contentContainerStyle }: Props) => (
  <PagedList
    data={modules}
    numColumns={2}
    keyOf={idOf}
    renderItem={(module) => (
      <PickedModuleCard module={module} navigation={navigation} isSelected isPreview onToggle={onRemove} />
    )}
    contentContainerStyle={[outlines.list, contentContainerStyle]}
  />
);
