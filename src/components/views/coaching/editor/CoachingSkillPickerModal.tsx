import { ModalBox } from '@/components/dialogs/ModalBox';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { PagedList } from '@/components/lists/PagedList';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { RatedSkill } from './useCoachingEditor';

interface Props {
  dropDownOptions: RatedSkill[];
  openDropdown: boolean;
  onSelect: (skill: RatedSkill) => void;
  onDropDownClose: () => void;
}

/** Every skill of an organisation: hundreds, at times. */
export function CoachingSkillPickerModal({
  dropDownOptions,
  openDropdown,
  onSelect,
  onDropDownClose,
}: Props) {
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  return (
    <ModalBox
      isOpen={openDropdown}
      swipeToClose={isAtTop}
      accessibilityLabel={texts().buzz.selectSkill}
      style={styles.box}
      onClosed={() => {
        reset();
        onDropDownClose();
      }}
    >
      <PagedList
        data={dropDownOptions}
        keyOf={({ skillId }) => skillId}
        renderItem={(skill) => (
          <AppTouchable style={styles.row} onPress={() => onSelect(skill)}>
            <AppText numberOfLines={1}>{Utils.capitalizeFirstLetter(skill.name)}</AppText>
          </AppTouchable>
        )}
        scrollEventThrottle={scrollProps.scrollEventThrottle}
        onScroll={scrollProps.onScroll}
      />
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  box: { width: '80%', height: '83%', overflow: 'hidden' },
  row: {
    minHeight: 55,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: CurrentTheme.Theme.BORDER,
  },
});
