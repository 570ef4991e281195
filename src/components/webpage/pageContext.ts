import { AppConfig } from '@/core/AppConfig';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { Terminology } from '@/language/Terminology';
import { CurrentTheme } from '@/theme/CurrentTheme';

/**
 * The signed-in user as pages know them, under the pages' own field names. Each page gets only the fields that
 * it needs: pick them when it asks, so that the token is the current one.
 */
export function pageContext() {
  const { userId, userName, firstName, lastName, dbPointer } = AppConfig.getAppUser() ?? {};
  return {
    accessToken: encodeURIComponent(AppConfig.retrieveUserToken() ?? ''),
    languageKey: CurrentLanguage.languageKey,
    terminologyInfoString: Terminology.retrieveUserTerminologyInfoString(),
    brevantaAPIUrl: AppConfig.getServerUrl(),
    themeColor: CurrentTheme.Theme.PRIMARYCOLOR,
    // In `user` stands the edition's db pointer; the flat field is the user's own.
    user: { userId, dbPointer: AppConfig.getDbPointer(), userName, firstName, lastName },
    userId,
    dbPointer,
  };
}
