import { useState } from 'react';
import { View } from 'react-native';

import { FloatingButton } from '@/components/buttons/FloatingButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { holdsText } from '@/core/base/holdsText';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { goBack, navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { LearnerModule } from '@/models/module/LearnerModule';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';

import { toggled } from './moduleSources';
import { NoModuleFound } from './NoModuleFound';
import { PickedModuleGrid } from './PickedModuleGrid';
import type { PickedModule } from './pickedModules';

type Props = ScreenProps<'ViewOrAddSelectedModulesView'>;

/** The modules of a coaching: to look through, or to change. */
export function PreviewOrAddSelectedModulesView({ navigation, route }: Props) {
  const { headerTitle, isNewSearchEnabled = false, canAdd, canEdit, setModules } = route.params;
  const [modules, setOwnModules] = useState(() => toPicked(route.params));
  const [filterText, setFilterText] = useState('');
  const { coach, module: words } = texts();

  useHeader<'ViewOrAddSelectedModulesView'>({
    title: headerTitle,
    placeholderText: words.searchModule,
    enableSearch: true,
    onChangeText: setFilterText,
    clearSearch: () => setFilterText(''),
  });

  function take(changed: PickedModule[]) {
    setModules?.(changed);
    setOwnModules(changed);
  }

  const remove = useLatestCallback((module: PickedModule) => {
    const left = toggled(modules, module);
    take(left);
    if (left.length === 0) goBack(navigation);
  });

  const addMore = () =>
    navigateTo(navigation, RouteNames.MODULE_SELECTION_SCREEN, {
      isNewSearchEnabled,
      canShowSortIcon: isNewSearchEnabled,
      filterUnsortedOptions: isNewSearchEnabled ? ['published_on'] : [],
      modulesList: modules,
      setModulesList: take,
    });

  const shown = modules.filter(({ name }) => holdsText(name, filterText));
  return (
    <View style={CommonStyles.flex}>
      {filterText !== '' && shown.length === 0 ? (
        <NoModuleFound />
      ) : (
        <PickedModuleGrid
          modules={shown}
          navigation={navigation}
          onRemove={canEdit ? remove : undefined}
          contentContainerStyle={styles.grid}
        />
      )}
      {canAdd && <FloatingButton label={coach.creation.addModule} onPress={addMore} />}
    </View>
  );
}

/** What comes from the server's own records becomes a module of ours. */
const toPicked = ({ modules, isNewSearchEnabled }: Props['route']['params']): PickedModule[] =>
  modules.map((module) =>
    isNewSearchEnabled || module instanceof LearnerModule
      ? (module as PickedModule)
      : new LearnerModule(module as ConstructorParameters<typeof LearnerModule>[0]),
  );

const styles = AppStyleSheet.create({
  // The last cards can be scrolled clear of the floating button.
  grid: { paddingTop: 8, paddingBottom: 72 },
});
