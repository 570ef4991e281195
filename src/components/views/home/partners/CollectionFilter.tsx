import { useRef } from 'react';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { DropDownSelectorButton } from '@/components/labels/DropDownSelectorButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { FontFamily } from '@/theme/fonts';

import { type CourseCollection, UserCollectionTypes } from './collectionService';

const { OPEN_TO_ALL, CURATED_FOR_ME } = UserCollectionTypes;

/** The other filters have the number of their collection type. */
export const ALL_COLLECTIONS = 0;

export const getFilteredLearningList = (collections: CourseCollection[], filter: number) =>
  filter === ALL_COLLECTIONS ? collections : collections.filter((each) => each.collectionType === filter);

interface Props {
  collections: CourseCollection[];
  filter: number;
  onFilterChange: (filter: number) => void;
}

/** Shows only where there are collections of both kinds to choose between. */
export function CollectionFilter({ collections, filter, onFilterChange }: Props) {
  const modal = useRef<ModalHandle>(null);
  const countOf = (id: number) => getFilteredLearningList(collections, id).length;
  if (!countOf(OPEN_TO_ALL) || !countOf(CURATED_FOR_ME)) return null;

  const { allCollections, openForAll, curatedForMe } = texts().courseCollections;
  const option = (id: number, text: string) => ({ id, display: `${text} (${countOf(id)})` });
  const options = [
    option(ALL_COLLECTIONS, allCollections),
    option(OPEN_TO_ALL, openForAll),
    option(CURATED_FOR_ME, curatedForMe),
  ];

  return (
    <>
      <DropDownSelectorButton
        testID="collection-filter"
        text={options.find(({ id }) => id === filter)!.display}
        canRenderGradient={false}
        canUppercaseText={false}
        arrowColor={Theme.NEUTRALCOLOR}
        containerStyle={styles.button}
        innerContainerStyle={styles.pill}
        textStyle={styles.text}
        onPress={() => modal.current?.open()}
      />
      <DropDownModal
        ref={modal}
        data={options}
        activeId={filter}
        modalStyle={styles.modal}
        onItemSelect={({ id }) => {
          onFilterChange(id);
          modal.current?.close();
        }}
      />
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  button: { width: 186.5, marginTop: 0, marginBottom: 4, marginStart: 16 },
  pill: { backgroundColor: Theme.WHITE, borderWidth: 1, borderColor: Theme.SILVER },
  text: { fontFamily: FontFamily.BOLD, fontSize: 12, color: Theme.NEUTRALCOLOR },
  modal: { maxHeight: '70%' },
});
