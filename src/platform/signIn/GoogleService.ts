import type { StyleProp, ViewStyle } from 'react-native';

export interface GoogleSettings {
  /** On Android the project's web client, on iOS its iOS client. */
  clientId: string;
  /** Plays Google's part in the browser. */
  sandboxUrl?: string;
}

export interface GoogleService {
  /** Holds for all later sign-ins. None of them asks for offline access. */
  configure(settings: GoogleSettings): void;
  /** False where Google Play services are missing or out of date. */
  isAvailable(): Promise<boolean>;
  /** Always offers the choice of account. Any other failure rejects. */
  signIn(): Promise<{ email: string } | 'cancelled' | 'inProgress'>;
  /** If somebody is signed in, revokes the app's access and signs out. Never rejects, and needs no `configure`. */
  signOut(): Promise<void>;
}

export interface GoogleButtonProps {
  /** For screen readers and the browser: on phones Google words its button itself. */
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}
