import { useRef } from 'react';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { withSecureWindow } from '@/components/secureWindow/withSecureWindow';
import { goBack } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { useHeader } from '@/navigation/useHeader';
import type { ScreenProps } from '@/navigation/slots';
import { useBack } from '@/platform/back/useBack';

import { ComposerPlaceholder } from './ComposerPlaceholder';
import { PostComposer } from './PostComposer';
import { useComposerStart } from './useComposerStart';

/** Writes a post for the feed, or finishes a draft. */
export const CreateBuzzView = withSecureWindow(CreateBuzz, RouteNames.CREATE_BUZZ_VIEW);

function CreateBuzz({
  navigation,
  route,
  isFocused,
}: ScreenProps<'CreateBuzzView'> & { isFocused: boolean }) {
  const params = route.params ?? {};
  const start = useComposerStart(params);
  /** Asks first, once something can have been written. */
  const closeComposer = useRef<() => void>(null);

  function onClose() {
    if (closeComposer.current) return closeComposer.current();
    goBack(navigation);
    start.abandon();
  }
  useHeader<'CreateBuzzView'>({ onClose });
  useBack(() => {
    onClose();
    return true;
  }, isFocused);

  return (
    <DataFetchAndDisplayPattern
      loadingState={start.loadingState}
      failure={start.failure}
      onRetry={start.restart}
      showFetchingMessage={() => <ComposerPlaceholder />}
      showData={() =>
        start.data && (
          <PostComposer
            ref={closeComposer}
            start={start.data}
            isDraft={start.isDraft}
            params={params}
            navigation={navigation}
          />
        )
      }
    />
  );
}
