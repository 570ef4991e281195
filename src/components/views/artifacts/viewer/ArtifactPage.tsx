import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { InAppBrowser } from '@/components/webpage/InAppBrowser';
import { WebPage } from '@/components/webpage/WebPage';
import { before } from '@/core/base/StringUtils';
import { BlobPaths } from '@/core/config/assetStore';
import { texts } from '@/language/texts';
import type { Artifact } from '@/models/artifact/Artifact';

import { pageItemOf } from './pageItemOf';

interface Props {
  artifact: Artifact;
  /** The page has loaded, and hasn't failed since. */
  isShown: boolean;
  onShownChange: (isShown: boolean) => void;
}

const PAGE_URL = `${BlobPaths.basePath}/ArtifactAssets/index.html`;

/** An article's text or a podcast's details, in a frame as high as they are: only the screen scrolls. */
export function ArtifactPage({ artifact, isShown, onShownChange }: Props) {
  const window = useWindowDimensions();
  const [webViewHeight, setWebViewHeight] = useState<number>();
  const scrollEnabled = webViewHeight === undefined;

  return (
    <View
      // Or a phone would take the page out of the window and back each time that it can be touched or not.
      collapsable={false}
      testID="article-frame"
      style={[{ height: webViewHeight ?? window.height }, isShown && scrollEnabled && styles.untouchable]}
    >
      <WebPage
        url={`${PAGE_URL}?v=1`}
        title={artifact.name}
        loadingText={texts().artifact.loading}
        autoplay
        forwardWindowMessages
        scrollEnabled={scrollEnabled}
        shouldLoad={keepArticle}
        messages={{
          tovrin_initArtifacts: (_, post) =>
            post({ type: 'tovrin_artifactsdata', item: pageItemOf(artifact) }),
          tovrin_dimensions({ height }) {
            if (typeof height === 'number' && Number.isFinite(height) && height > 0) setWebViewHeight(height);
          },
        }}
        onLoad={() => onShownChange(true)}
        onLoadFailure={() => {
          // In the middle of a long frame nobody would find the way to try again.
          setWebViewHeight(undefined);
          onShownChange(false);
        }}
      />
    </View>
  );
}

/** A link opens above the article, never in its place. The frame hands mail and calls to their apps itself. */
function keepArticle(url: string) {
  if (before(url, /[?#]/) === PAGE_URL || /^(about|mailto|tel):/i.test(url)) return true;
  void InAppBrowser.openUrl(url);
  return false;
}

const styles = AppStyleSheet.create({ untouchable: { pointerEvents: 'none' } });
