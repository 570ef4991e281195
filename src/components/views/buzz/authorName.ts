import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';

/** As it is shown. Of somebody who has left, the server may not know it any more. */
export const authorName = (name: string | null | undefined) =>
  Utils.capitalizeFirstLetter(name || texts().chat.unknownUser);
