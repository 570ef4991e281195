/*
 * Shows the filter components in the gallery, both wired together over a list of sample modules
 * and alone in less common forms. The components on show get their selection from outside, so
 * small wrappers here hold it in state and feed each change back. In the working list, categories
 * are built once from all modules, the sheet returns an edited copy, and every render filters and
 * sorts the full list anew. Sheets and menus are opened and closed through refs.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Specimen } from '@/components/gallery/Specimen';
import { AppText, TextType } from '@/components/text/AppText';
import type { SortOrder } from '@/models/codes/sortKeys';
import { Module } from '@/models/module/Module';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppCheckBox, type AppCheckBoxProps } from './AppCheckBox';
import { AppTwoLevelFilters, type AppTwoLevelFiltersProps } from './AppTwoLevelFilters';
import { FilterBar } from './FilterBar';
import type { FilterCategory } from './FilterCategory';
import { germanCategories, periodCategories, sampleModules } from './filterSamples';
import { countSelected } from './filterSelection';
import { ModuleFilterHelper } from './ModuleFilterHelper';
import { ModuleFilterKeys } from './ModuleFilterKeys';
import { type RadioButton, RadioButtonGroup } from './RadioButtonGroup';
import { SortOptionsModal } from './SortOptionsModal';

/**
 * The samples favour awkward input: long German labels, a count of 128, Arabic text, a disabled
 * box, and bars with one of their two halves hidden.
 */
export function FiltersGallery() {
  return (
    <>
      <Specimen title="A list at work" layout="bleed">
        <ModuleList />
      </Specimen>
      <Specimen title="Other forms" layout="row">
        <Sheet title="Long and many" start={germanCategories} useMultilineForCheckbox />
        <Sheet
          title="Custom range"
          start={periodCategories}
          preSelectedCategory={1}
          scrollToIndex={9}
          customRangeMinYear={2021}
        />
        <Sheet title="Busy" start={germanCategories} canShowLoadingMask isClearAllEnabled={false} />
        <SortMenu />
      </Specimen>
      <Specimen title="Bars" layout="bleed">
        <FilterBar />
        <FilterBar sortBy="Fälligkeitsdatum der Pflichtunterweisung (absteigend)" filterCount={128} />
        <FilterBar showSort={false} filterCount={3} />
        <FilterBar showFilter={false} sortBy="Name" enableSort={false} />
      </Specimen>
      <Specimen title="Check boxes">
        <View>
          <Box rightText="Send this post as an email" />
          <Box leftText="English" multiSelectOptionEnabled={false} />
          <Box rightText="Region: North" disabled infoMessage="Region can’t be edited" />
          <Box
            rightText="Ich habe die Arbeitsschutzunterweisung gelesen und vollständig verstanden"
            numberOfLines={2}
            checkBoxColor={CurrentTheme.Theme.PRIMARYCOLOR}
          />
        </View>
      </Specimen>
      <Specimen title="Radio buttons">
        <Languages />
      </Specimen>
    </>
  );
}

/**
 * The group reports the whole new array, which replaces the old one. An item without `isSelected`
 * starts unselected, so only English is chosen at first.
 */
function Languages() {
  const [items, setItems] = useState<RadioButton[]>([
    { text: 'English', isSelected: true },
    { text: 'Deutsch' },
    { text: 'العربية', disabled: true },
  ]);
  return <RadioButtonGroup isRightSidedText radioButtonsData={items} onChange={setItems} />;
}

const { MODULE_STATUS, SKILL_NAME, MODULE_DUE_DATE, PUBLISH_DATE, PRIMARY_TAGS, MODULE_TYPE } =
  ModuleFilterKeys;
/**
 * Sets the order of the categories in the sheet. The same array is used for building and for
 * applying, because a category whose key is not among the applied keys is ignored by the filter.
 */
const keys = [MODULE_STATUS, SKILL_NAME, MODULE_DUE_DATE, PUBLISH_DATE, PRIMARY_TAGS, MODULE_TYPE];

/**
 * `as const` keeps the keys as literal types, which lets the chosen key index a `Module` further
 * down.
 */
const sorts = [
  { key: 'moduleDueDate', display: 'Due Date', order: 'asc' },
  { key: 'publishDate', display: 'Enrollment Date', order: 'desc' },
  { key: 'completionPercentage', display: 'Completion Level', order: 'asc' },
] as const;

/**
 * Holds the chosen categories and the sort order; the visible rows and the filter count are
 * derived from them on each render and never stored.
 */
function ModuleList() {
  const sheet = useRef<ModalHandle>(null);
  const sortBox = useRef<ModalHandle>(null);
  // The full list stays in state untouched, so clearing the filters can bring every module back.
  const [all] = useState(sampleModules);
  // The initializer runs on the first render only. Building the categories again later would lose
  // the selection, since new options start unselected.
  const [categories, setCategories] = useState(() =>
    ModuleFilterHelper.getFilterOptionsFromModules(all, keys),
  );
  const [sort, setSort] = useState<{ key: (typeof sorts)[number]['key']; order?: SortOrder }>(sorts[0]);

  // Filters from `all` and not from the previous result, so a wider selection can bring back rows
  // that a narrower one had removed.
  const { modules, filterCount } = ModuleFilterHelper.getFilteredModules(categories, all, keys);
  // Values are compared as numbers, and a descending order flips the sign: completion levels of
  // 100 and 40 become -100 and -40, which puts 100 first. A missing order counts as ascending.
  const rank = (module: Module) => Number(module[sort.key]) * (sort.order === 'desc' ? -1 : 1);
  // Serves both applying and resetting, as either hands over a complete set of categories. The
  // sheet is closed here, by its owner.
  const apply = (chosen: FilterCategory[]) => {
    setCategories(chosen);
    sheet.current?.close();
  };

  // The rows are sorted in a copy because `sort` works in place, and with no filter in force
  // `modules` is the very array held in state.
  return (
    <View>
      <View style={styles.list}>
        {[...modules]
          .sort((one, other) => rank(one) - rank(other))
          .map((module) => (
            <ModuleRow key={module.moduleId} module={module} />
          ))}
        {modules.length === 0 && <AppText style={styles.row}>Nothing matches these filters.</AppText>}
      </View>
      <FilterBar
        sortBy={sorts.find(({ key }) => key === sort.key)?.display}
        filterCount={filterCount}
        enableSort={modules.length > 0}
        onPressSortButton={() => sortBox.current?.open()}
        onPressFilterButton={() => sheet.current?.open()}
      />
      <SortOptionsModal
        ref={sortBox}
        options={sorts}
        sortBy={sort.key}
        orderBy={sort.order}
        enableSort={modules.length > 0}
        onSelect={(key, order) => setSort({ key, order })}
      />
      <AppTwoLevelFilters
        ref={sheet}
        categories={categories}
        filterCount={filterCount}
        onApply={apply}
        onReset={apply}
        onCancel={() => sheet.current?.close()}
      />
    </View>
  );
}

function ModuleRow({ module }: { module: Module }) {
  const due = ModuleFilterHelper.formatDate(module.moduleDueDate, 'D MMM');
  return (
    <View style={styles.row}>
      <AppText type={TextType.SEMIBOLD}>{module.name}</AppText>
      <AppText type={TextType.SNORMAL} style={styles.details}>
        {[Module.getModuleTypeText(module), module.skillName, `${module.completionPercentage}%`, due].join(
          ' · ',
        )}
      </AppText>
    </View>
  );
}

/**
 * Any setting of the sheet can be passed, while the title and the starting categories are
 * required.
 */
type SheetProps = Partial<AppTwoLevelFiltersProps<FilterCategory>> & {
  title: string;
  start: FilterCategory[];
};

/**
 * A button with its own sheet. The settings are spread first, so the ref, categories, count and
 * callbacks set here win over any that were passed in.
 */
function Sheet({ title, start, ...settings }: SheetProps) {
  const sheet = useRef<ModalHandle>(null);
  // `start` counts only on the first render; from then on the applied choice lives here.
  const [categories, setCategories] = useState(start);
  const apply = (chosen: FilterCategory[]) => {
    setCategories(chosen);
    sheet.current?.close();
  };
  return (
    <>
      <AppButton title={title} onPress={() => sheet.current?.open()} />
      <AppTwoLevelFilters
        {...settings}
        ref={sheet}
        categories={categories}
        filterCount={countSelected(categories)}
        onApply={apply}
        onReset={apply}
        onCancel={() => sheet.current?.close()}
      />
    </>
  );
}

/**
 * The position in the array becomes the key, so the keys are 0 and 1 and the initial `sortBy` of 0
 * means "Relevance".
 */
const menuSorts = ['Relevance', 'Zuletzt hinzugefügte Lerninhalte'].map((display, key) => ({ key, display }));

/**
 * These options have no order, so the state setter can take the chosen key directly; it ignores
 * further arguments.
 */
function SortMenu() {
  const menu = useRef<ModalHandle>(null);
  const [sortBy, setSortBy] = useState(0);
  return (
    <>
      <AppButton title="Sort menu" onPress={() => menu.current?.open()} />
      <SortOptionsModal
        ref={menu}
        sortPosition="top"
        options={menuSorts}
        sortBy={sortBy}
        onSelect={setSortBy}
      />
    </>
  );
}

/**
 * Starts checked. The callback receives the state before the press, so its opposite is stored. The
 * spread comes first to keep passed props from replacing this wiring.
 */
function Box(props: Partial<AppCheckBoxProps>) {
  const [isChecked, setChecked] = useState(true);
  return <AppCheckBox {...props} isChecked={isChecked} onPress={(wasChecked) => setChecked(!wasChecked)} />;
}

/**
 * The list reserves six rows, 324 in all, so that the bar below doesn't jump up when a filter
 * leaves only a few modules.
 */
const ROW_HEIGHT = 54;

const styles = StyleSheet.create({
  list: { minHeight: 6 * ROW_HEIGHT, backgroundColor: CurrentTheme.Theme.WHITE },
  row: { minHeight: ROW_HEIGHT, paddingHorizontal: 16, paddingVertical: 8 },
  details: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
