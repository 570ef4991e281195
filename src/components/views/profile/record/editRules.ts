import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';

import { getUserFirstClassFields } from './ProfileRecord';

/** Whether the organisation lets a row be edited. A row that is disabled takes no typing all the same. */
export function getEditStateForInputFields(rowId: string, isEditing: boolean): boolean {
  if (!isEditing) return false;
  const isPassword = rowId === 'password';
  if (ApplicationConfiguration.canEditOnlyPassword) return isPassword;
  if (ApplicationConfiguration.isPictureOnlyEditable) return false;
  if (getUserFirstClassFields().includes(rowId))
    return !ApplicationConfiguration.disallowUserFirstClassFieldsUpdate;
  return isPassword || !ApplicationConfiguration.disallowUserDefinedFieldsUpdate;
}

/** With both restrictions switched on, the rows go by the password's and the photo by its own. */
export const canEditProfilePicture = (isEditing: boolean): boolean =>
  isEditing &&
  (ApplicationConfiguration.isPictureOnlyEditable || !ApplicationConfiguration.canEditOnlyPassword);
