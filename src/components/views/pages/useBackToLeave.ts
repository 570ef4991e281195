import { goBack, type ScreenNavigator } from '@/core/navigateTo';
import { useBack } from '@/platform/back/useBack';

/** Android's back button closes this page, whatever a screen beneath it would do with the press. */
export function useBackToLeave(navigation: ScreenNavigator) {
  useBack(() => {
    if (!navigation.isFocused()) return false;
    goBack(navigation);
    return true;
  });
}
