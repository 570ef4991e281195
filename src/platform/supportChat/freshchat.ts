import { deskToken } from './deskToken';
import type { FreshchatSettings, SupportDesk } from './SupportDesk';

const library = () => require('react-native-freshchat-sdk') as typeof import('react-native-freshchat-sdk');

/** Set only in an edition with an account. Elsewhere the library isn't linked, and would fail when it is loaded. */
let isStarted = false;
/** Somebody else's session has ended, perhaps in an earlier run, and the library may still know them. */
let mustForget = false;

/** An iPhone forgets in the background, and says nothing when it is done. Whoever comes too soon is forgotten as well. */
const FORGETTING_MS = 3000;
let forgetting: Promise<unknown> | undefined;

function forgetNow() {
  library().Freshchat.resetUser();
  forgetting = new Promise((resolve) => setTimeout(resolve, FORGETTING_MS));
}

/** What the service refuses, it says in its own screens. */
const ignored = () => {};

/** The earlier conversations come back by the id that the service has given to this user. */
function restoreConversations(identity: string) {
  const { Freshchat } = library();
  Freshchat.getUser((known) => Freshchat.identifyUser(identity, known?.restoreId ?? null, ignored));
}

export const freshchat: SupportDesk<FreshchatSettings> = {
  async start({ appId, appKey, domain }, { identity, clientSegment, company, ...person }, pushToken) {
    if (!appId) return;
    const { Freshchat, FreshchatConfig, FreshchatUser, FreshchatNotificationConfig } = library();
    const config = new FreshchatConfig(appId, appKey);
    config.domain = domain;
    config.gallerySelectionEnabled = true;
    Freshchat.init(config);
    if (mustForget) forgetNow();
    mustForget = false;
    await forgetting;
    isStarted = true;

    const { firstName, lastName, email } = person;
    Freshchat.setUser(Object.assign(new FreshchatUser(), { firstName, lastName, email }), ignored);
    Freshchat.setUserProperties({ clientSegment, company }, ignored);

    const notifications = new FreshchatNotificationConfig();
    notifications.priority = FreshchatNotificationConfig.NotificationPriority.PRIORITY_HIGH;
    notifications.notificationSoundEnabled = false;
    Freshchat.setNotificationConfig(notifications);
    restoreConversations(identity);
    const token = await deskToken(pushToken);
    if (token) Freshchat.setPushRegistrationToken(token);
  },

  open(tags = []) {
    if (!isStarted) return;
    const { Freshchat, ConversationOptions } = library();
    Freshchat.showConversations(Object.assign(new ConversationOptions(), { tags }));
  },

  forgetUser() {
    if (isStarted) forgetNow();
    else mustForget = true;
    isStarted = false;
  },
};
