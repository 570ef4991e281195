import type { Guest } from '@/components/views/signin/engine/proceedGuestLogin';
import { Base64 } from '@/core/base/Base64';
import { parseObject } from '@/core/base/json';
import { buildSettings } from '@/core/state/buildSettings';

const EMAIL = /^[\w.-]+@(?:[a-z\d-]+\.)+[a-z\d]{2,}$/i;

export const validateEmail = (email: string) => EMAIL.test(email);

export const validateDisplayName = (name: string) => !!name.trim();

interface GuestSession {
  clientIdentifier: Guest['dbPointer'];
  moduleId: Guest['moduleId'];
  liveSessionId: Guest['sessionId'];
}

export type GuestRegistrationRequest = NonNullable<ReturnType<typeof guestRegistration>>;

/** What the server needs to admit a guest to a link's live session; nothing when the link's token can't be read. */
export function guestRegistration(displayName: string, email: string, sessionToken: string) {
  const session = parseObject<GuestSession>(Base64.atob(sessionToken));
  if (!session) return undefined;
  return {
    userName: email,
    firstName: displayName,
    lastName: '',
    email,
    password: buildSettings.GUEST_PASSWORD,
    dbPointer: session.clientIdentifier,
    moduleId: session.moduleId,
    sessionId: session.liveSessionId,
    // The server expects these of every guest, whatever the device.
    authType: 3,
    contexts: '[2]',
    isIOS: false,
    isMobileDevice: false,
    userStatus: 4,
  };
}
