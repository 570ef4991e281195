import { AppConfig } from '@/core/AppConfig';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { services } from '@/core/services';
import { Partners } from '@/core/tables/partners';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { IltBatchSession } from '@/models/batch/IltBatchSession';
import { showSomethingWentWrong } from '@/models/module/moduleAlerts';
import { openLink } from '@/platform/links/openLink';

/** These two let nobody in without an e-mail address. */
const ASK_FOR_EMAIL: (number | undefined)[] = [Partners.ZOOM, Partners.MS_TEAMS];

/** Our own live class opens in the app, an outside meeting in the browser or its own app. */
export function joinSession({ liveProviderDetail, joinUrl }: IltBatchSession, navigation: Navigator) {
  const { providerType, providerMeetingId = '' } = liveProviderDetail;
  if (providerType === Partners.TOVRIN_LIVE_V2)
    return navigateTo(navigation, RouteNames.JOIN_SESSION_ROUTE_VIEW, {
      providerSessionId: providerMeetingId,
    });

  if (ASK_FOR_EMAIL.includes(providerType) && !AppConfig.getAppUser()?.email)
    return services.showAlert({ message: texts().classroom.invalidEmailMessage });
  if (joinUrl) void openLink(joinUrl);
  else showSomethingWentWrong();
}
