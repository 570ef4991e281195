import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { objectsIn } from '@/core/base/json';
import { CorporateUser } from '@/core/user/CorporateUser';
import { CurrentLanguage } from '@/language/CurrentLanguage';

import type { LandingPageBanner } from './LandingPageBanner';

export const MaxHeightOfBanner = 270;

/** The banners that are meant for the signed-in user, in their order. */
export const getBanners = () =>
  objectsIn(ApplicationConfiguration.landingPageBanners as LandingPageBanner[])
    .filter(isForUser)
    .sort((one, other) => orderOf(one) - orderOf(other));

const orderOf = ({ bannerOrder }: LandingPageBanner) => bannerOrder ?? Number.MAX_SAFE_INTEGER;

/** Only the fields that both the audience and the user have are compared. */
function isForUser({ bannerId }: LandingPageBanner) {
  const user = AppConfig.getAppUser();
  if (bannerId == null || !(user instanceof CorporateUser)) return true;
  const associations = objectsIn(user.getTargetAudienceOfABanner(bannerId)?.udfAssociations);

  return objectsIn(user.organizationalMetaDataFields).every(({ fieldId, fieldValue }) => {
    const wanted = associations.filter((each) => each.fieldId === fieldId);
    return wanted.length === 0 || wanted.some((each) => each.listItemId === parseInt(fieldValue ?? '', 10));
  });
}

/** A language's own entry holds even when it is empty: its picture may carry the words. */
export function getBannerText({ localeSettings, mobileText, text }: LandingPageBanner) {
  const translated = localeSettings?.[CurrentLanguage.languageKey];
  return (translated ? translated.mobileText : mobileText || text) ?? '';
}

export const getBannerImageUrl = ({ mobileImageUrl, imageUrl }: LandingPageBanner) =>
  mobileImageUrl || imageUrl || '';
