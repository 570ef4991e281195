/** What the app uses of it: the package has no types of its own. */
declare module 'react-native-freshchat-sdk' {
  type Refused = (error: unknown) => void;

  export class FreshchatConfig {
    constructor(appId: string, appKey: string);
    domain: string | null;
    gallerySelectionEnabled: boolean;
  }
  export class FreshchatUser {
    firstName: string | null;
    lastName: string | null;
    email: string | null;
  }
  export class FreshchatNotificationConfig {
    static readonly NotificationPriority: { PRIORITY_HIGH: number };
    priority: number;
    notificationSoundEnabled: boolean;
  }
  export class ConversationOptions {
    tags: string[] | null;
  }
  export const Freshchat: {
    init(config: FreshchatConfig): void;
    setUser(user: FreshchatUser, onRefused: Refused): void;
    setUserProperties(properties: Record<string, string>, onRefused: Refused): void;
    getUser(take: (user?: { restoreId?: string | null }) => void): void;
    identifyUser(externalId: string, restoreId: string | null, onRefused: Refused): void;
    setNotificationConfig(config: FreshchatNotificationConfig): void;
    setPushRegistrationToken(token: string): void;
    showConversations(options: ConversationOptions): void;
    resetUser(): void;
  };
}
