import { GRANTED, type NativeLibrary } from '../NativeLibrary';

const permission = async () => ({ ...GRANTED, ios: { status: 2 } });

export const expoNotifications: NativeLibrary = () => ({
  expoModules: {
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: permission,
      requestPermissionsAsync: permission,
    },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    ExpoNotificationPresenter: { getPresentedNotificationsAsync: async () => [] },
    ExpoBackgroundNotificationTasksModule: {},
    ExpoBadgeModule: {},
    ExpoNotificationCategoriesModule: {},
    ExpoNotificationChannelGroupManager: {},
    ExpoNotificationChannelManager: {},
    ExpoNotificationScheduler: {},
    ExpoNotificationsHandlerModule: {},
    ExpoPushTokenManager: {},
    ExpoTopicSubscriptionModule: {},
    NotificationsServerRegistrationModule: {},
  },
});
