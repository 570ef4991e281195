import { goBack, type Navigator } from '@/core/navigateTo';
import { useBack } from '@/platform/back/useBack';

/** Android's back button closes this page, whatever a screen beneath it would do with the press. */
export function useBackToLeave(navigation: Navigator & { isFocused(): boolean }) {
  useBack(() => {
    if (!navigation.isFocused()) return false;
    goBack(navigation);
    return true;
  });
}
