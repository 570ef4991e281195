import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { InAppBrowser } from '@/components/webpage/InAppBrowser';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { services } from '@/core/services';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { openLink } from '@/platform/links/openLink';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { ClientPartner } from './partnerService';

interface Props {
  partner: ClientPartner;
  navigation: Navigator;
}

export function ClientPartnerItem({ partner, navigation }: Props) {
  return (
    <AppTouchable
      aria-label={nameOf(partner)}
      style={[outlines.card, outlines.place]}
      onPress={() => void open(partner, navigation)}
    >
      <ThumbnailImage
        source={{ uri: partner.imageUrl ?? '' }}
        thumbnail={AppImages.placeholderImage}
        resizeMode="contain"
        backgroundColor={partner.backgroundColor || CurrentTheme.Theme.WHITE}
        style={outlines.logoTile}
      />
    </AppTouchable>
  );
}

/** The file gives no names, so a screen reader says where the tile leads. */
const nameOf = ({ navigateUrl, searchString }: ClientPartner) =>
  navigateUrl?.match(/\/\/([^/?#]+)/)?.[1] || searchString || texts().module.learningPartnersTitle;

async function open(
  { navigateUrl, canOpenInAppBrowser, searchString }: ClientPartner,
  navigation: Navigator,
) {
  if (!navigateUrl) {
    const search = { canDelayRender: true, searchText: searchString, triggerAutomaticSearch: true };
    return navigateTo(navigation, RouteNames.SEARCH_VIEW, search);
  }
  if (canOpenInAppBrowser ?? true) return InAppBrowser.openUrl(navigateUrl);
  if (!(await openLink(navigateUrl)))
    services.showNotice({ text: texts().common.alert.cannotOpenLink, color: 'ALERT' });
}
