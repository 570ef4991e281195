import { settings } from '@/core/settings/accessors';
import { session } from '@/core/state/session';

/** An organisation may offer its support chat to some roles only. */
export function isChatSupportEnabledForUserContext() {
  const contexts = settings.getApplicableContextsForChatSupport;
  const isMeant =
    contexts.length === 0 || contexts.some((each) => session.user?.allowedContexts.includes(each));
  return settings.isChatSupportEnabled && isMeant;
}
