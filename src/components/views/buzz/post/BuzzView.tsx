import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { useFetch } from '@/components/lists/useFetch';
import { withSecureWindow } from '@/components/secureWindow/withSecureWindow';
import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { EventBus } from '@/core/state/EventBus';
import { RouteNames } from '@/core/tables/routeNames';
import { BuzzPost } from '@/models/buzz/BuzzPost';
import { BuzzService } from '@/models/buzz/BuzzService';
import { currentBuzzRights, takeBuzzRights } from '@/models/buzz/takeBuzzRights';
import { replaceCurrentScreenWithHomeView } from '@/models/module/ModuleNavigation';
import type { ScreenProps } from '@/navigation/slots';
import { useBack } from '@/platform/back/useBack';

import { PostWithComments } from './PostWithComments';
import { explainRefusal } from './explainRefusal';

/** One post, with all that has been said to it. */
export const BuzzView = withSecureWindow(Post, RouteNames.BUZZ_VIEW);

function Post({ navigation, route, isFocused }: ScreenProps<'BuzzView'> & { isFocused: boolean }) {
  const { buzzDetails, knownPost, isDeepLinking = false, isFromNotification } = route.params;

  useBack(() => {
    replaceCurrentScreenWithHomeView(navigation);
    return true;
  }, isDeepLinking && isFocused);

  // The screen belongs to one post: another one opens a screen of its own.
  const post = useFetch(async (signal) => {
    BuzzPost.clearLocalNotificationForThisBuzz(buzzDetails.buzzPostId);
    try {
      const { buzzPost, userSkillRoleInfo } = await BuzzService.getBuzzPostDetails(buzzDetails, { signal });
      const { canRespond } = takeBuzzRights(userSkillRoleInfo) ?? currentBuzzRights();
      return { buzzPost, canRespond };
    } catch (error) {
      // The answer to its alert leads away from here.
      if (!explainRefusal(error, { navigation, isFromNotification })) throw error;
      EventBus.fire('buzzPostGone', { buzzPostId: Number(buzzDetails.buzzPostId) });
      return undefined;
    }
  });

  const show = (shown: { buzzPost: BuzzPost; canRespond: boolean }) => (
    <PostWithComments {...shown} navigation={navigation} />
  );
  const waiting = () =>
    knownPost ? (
      show({ buzzPost: knownPost, canRespond: currentBuzzRights().canRespond })
    ) : (
      <WidgetPlaceholder widgetKey={PlaceholderViewKeys.BUZZ} horizontal={false} isPage numberOfItems={1} />
    );
  return (
    <DataFetchAndDisplayPattern
      loadingState={post.loadingState}
      failure={post.failure}
      onRetry={post.restart}
      showFetchingMessage={waiting}
      showEmptyData={waiting}
      // A comment may have been begun by then. Those that can't be read offer a retry of their own.
      showFailedMessage={knownPost && waiting}
      showOfflineNotAvailableMessage={knownPost && waiting}
      showData={() => post.data && show(post.data)}
    />
  );
}
