import type { ModuleCardProps } from '@/components/views/modules/cards/ModuleCardProps';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

import { CornerButton } from './CornerButton';

/** For a `RowCard`'s `buttons`; nothing where the list offers no un-enrolment. */
export function getOptionsButton({ moduleData, showUnEnrollButton, onClickContextMenu }: ModuleCardProps) {
  if (!showUnEnrollButton) return null;
  const { moduleId, name } = moduleData;
  return (
    <CornerButton
      key="options"
      glyph={AppImages.optionsSVG}
      label={`${texts().common.moreOptionsText}: ${name}`}
      testID={`module-options-${moduleId}`}
      onPress={() => onClickContextMenu?.({ moduleId: moduleId || -1, name })}
    />
  );
}
