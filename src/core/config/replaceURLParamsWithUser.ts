import { session } from '@/core/state/session';

interface LinkUser {
  firstName?: string;
  lastName?: string;
  email?: string;
  userName?: string;
  metaInformation?: Record<string, unknown> | null;
}

/** Fills the first occurrence of each user placeholder in a configured link. What the user lacks stays empty. */
export function replaceURLParamsWithUser({
  url,
  user = session.user,
}: {
  url?: string | null;
  user?: LinkUser;
}): string {
  const values = {
    firstName: user?.firstName,
    lastName: user?.lastName,
    userEmail: user?.email,
    userName: user?.userName,
    mobileNumber: user?.metaInformation?.mobile_Number,
    employeeId: user?.userName,
  };
  return Object.entries(values).reduce(
    (link, [name, value]) => link.replace(`{${name}}`, () => encodeURIComponent(String(value ?? ''))),
    url ?? '',
  );
}
