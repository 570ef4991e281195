import { askForPermissions } from '@/platform/permissions/askForPermissions';
import { ANDROIDVERSION, PlatformUtils } from '@/platform/device/PlatformUtils';

export const PermissionsStates = {
  GRANTED: 'granted',
  DENIED: 'denied',
  NEVER_ASK_AGAIN: 'never_ask_again',
} as const;

export type PermissionState = (typeof PermissionsStates)[keyof typeof PermissionsStates];
/** The state of each permission that was asked for, by its Android name. */
export type PermissionAnswers = Record<string, PermissionState>;

const android = (name: string) => `android.permission.${name}`;

const CAMERA = android('CAMERA');
const MICROPHONE = android('RECORD_AUDIO');
const NOTIFICATIONS = android('POST_NOTIFICATIONS');
const HEADSET = android('BLUETOOTH_CONNECT');
const LOCATION = ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'].map(android);
const MEDIA = ['READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO', 'READ_MEDIA_AUDIO'].map(android);
const EXTERNAL_STORAGE = ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(android);

const storage = () => (Number(PlatformUtils.version) >= ANDROIDVERSION.ANDROID_T ? MEDIA : EXTERNAL_STORAGE);
/** Earlier versions let every app use a wireless headset. */
const headset = () => (Number(PlatformUtils.version) >= ANDROIDVERSION.ANDROID_S_1 ? [HEADSET] : []);

const askForOne = async (name: string) => (await askForPermissions([name]))[name] ?? PermissionsStates.DENIED;

// Whoever waits for a callback must hear something, so a request that fails counts as refused.
const answersOrDenied = (names: string[]): Promise<PermissionAnswers> =>
  askForPermissions(names).catch(() =>
    Object.fromEntries(names.map((name) => [name, PermissionsStates.DENIED])),
  );

const stateOrDenied = (name: string) => askForOne(name).catch(() => PermissionsStates.DENIED);

type Callback<Answer> = (answer: Answer) => void;

/** Android's runtime permissions. iOS asks by itself when a feature is first used: test the platform first. */
export const Permissions = {
  requestAudioPermission: () => askForOne(MICROPHONE),
  requestCameraPermission: () => askForOne(CAMERA),
  requestImageUploadPermission: () => askForPermissions([CAMERA, ...storage()]),
  requestLocationPermission: () => askForPermissions(LOCATION),
  requestStoragePermissions: () => askForPermissions(storage()),
  requestPermissionForNotifications: () => stateOrDenied(NOTIFICATIONS),

  requestPermissionsForStorage(callback: Callback<PermissionAnswers>) {
    void answersOrDenied(storage()).then(callback);
  },
  requestPermissionForFileDownload(callback: Callback<PermissionAnswers | void>) {
    if (PlatformUtils.isiOS()) callback();
    else void answersOrDenied(storage()).then(callback);
  },
  requestPermissionForLiveModule(callback: Callback<PermissionAnswers>) {
    void answersOrDenied([CAMERA, MICROPHONE]).then(callback);
  },
  /** All in one go: each question would send the learner out of the class. Without the headset, the phone takes the sound. */
  requestPermissionForClassicClass(callback: Callback<PermissionAnswers>) {
    void answersOrDenied([CAMERA, MICROPHONE, ...headset()]).then(({ [HEADSET]: _, ...needed }) =>
      callback(needed),
    );
  },
  requestPermissionForQRCodeScanner(callback: Callback<PermissionState>) {
    void stateOrDenied(CAMERA).then(callback);
  },
  requestSinglePermissionHandler(permission: string, callback: Callback<PermissionState>) {
    void stateOrDenied(permission).then(callback);
  },

  /** Always true on iOS, where nothing was asked. */
  isPermissionsDenied: (answers: PermissionAnswers | void) =>
    PlatformUtils.isiOS() ||
    Object.values(answers ?? {}).some((state) => state !== PermissionsStates.GRANTED),
};

/** iOS asks by itself, when listening starts. */
export async function mayUseMicrophone() {
  if (PlatformUtils.isiOS()) return true;
  const answer = await Permissions.requestAudioPermission().catch(() => PermissionsStates.DENIED);
  return answer === PermissionsStates.GRANTED;
}
