import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { SortOptionsModal } from '@/components/filters/SortOptionsModal';
import { FetchedList } from '@/components/lists/FetchedList';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { LearningContentLocalFilters } from '@/components/views/search/content/LearningContentLocalFilters';
import { GridPlaceholder } from '@/components/views/search/explore/GridPlaceholder';
import { goBack } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { idOf, toggled } from './moduleSources';
import { NoModuleFound } from './NoModuleFound';
import { PickedModuleCard } from './PickedModuleCard';
import type { PickedModule } from './pickedModules';
import { SelectedModulesPreviewModal } from './SelectedModulesPreviewModal';
import { useModulePicker } from './useModulePicker';

/** A coach chooses modules for a coaching. Only the button below hands the choice back. */
export function ModuleSelectionScreen({ navigation, route }: ScreenProps<'moduleSelectionScreen'>) {
  const { modulesList, setModulesList, isNewSearchEnabled } = route.params;
  const { coach, common, module: words } = texts();
  const { bottom } = useSafeAreaInsets();
  const sortMenu = useRef<ModalHandle>(null);
  const preview = useRef<ModalHandle>(null);
  const [chosen, setChosen] = useState<readonly PickedModule[]>(modulesList);
  const picker = useModulePicker(isNewSearchEnabled);

  useHeader<'moduleSelectionScreen'>({
    title: coach.creation.addModule,
    placeholderText: words.searchModule,
    enableSearch: true,
    enableFilter: true,
    filterCategories: picker.offered,
    onSubmit: picker.searchFor,
    clearSearch: () => picker.searchFor(''),
    onClickSortIcon: () => sortMenu.current?.open(),
    onFilterApply: picker.filterBy,
    onFilterReset: picker.resetFilters,
  });

  const toggle = useCallback((module: PickedModule) => setChosen((now) => toggled(now, module)), []);
  const isChosen = (module: PickedModule) => chosen.some((each) => idOf(each) === idOf(module));

  function handBack() {
    setModulesList([...chosen]);
    goBack(navigation);
  }

  const addText = coach.creation.addSelectedModules;
  return (
    <View style={CommonStyles.flex}>
      <View style={CommonStyles.flex}>
        <FetchedList
          list={picker.list}
          numColumns={2}
          extraData={chosen}
          renderItem={(module) => (
            <PickedModuleCard
              module={module}
              navigation={navigation}
              isSelected={isChosen(module)}
              onToggle={toggle}
            />
          )}
          contentContainerStyle={outlines.list}
          keyboardDismissMode="on-drag"
          showFetchingMessage={() => <GridPlaceholder />}
          showEmptyData={() => picker.term !== '' && <NoModuleFound />}
        />
      </View>
      <View style={[styles.footer, { paddingBottom: 12 + bottom }]}>
        <AppButton
          buttonNeutral
          title={common.preview}
          textType={TextType.SEMIBOLD}
          containerStyle={[styles.button, styles.preview]}
          textStyle={styles.previewText}
          onPress={() => chosen.length > 0 && preview.current?.open()}
        />
        <AppButton
          buttonNeutral
          title={`${addText}(${chosen.length})`}
          textType={TextType.SEMIBOLD}
          numberOfLines={linesInLargeFont(3)}
          containerStyle={[CommonStyles.flex, styles.button]}
          onPress={handBack}
        />
      </View>
      <SortOptionsModal<string>
        ref={sortMenu}
        options={LearningContentLocalFilters.getSortOptions()}
        sortBy={picker.sortBy}
        sortPosition="top"
        animationDuration={0}
        onSelect={picker.sort}
      />
      <SelectedModulesPreviewModal
        ref={preview}
        selectedModules={chosen}
        navigation={navigation}
        onPressSelectTag={toggle}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;
const BRAND = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  footer: {
    ...CommonStyles.shadowView,
    flexDirection: 'row',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 16,
    backgroundColor: Theme.WHITE,
  },
  // Side by side on a narrow phone.
  button: { paddingHorizontal: 12 },
  preview: { borderWidth: 1, borderColor: BRAND, backgroundColor: Theme.WHITE, boxShadow: 'none' },
  previewText: { color: BRAND },
});
