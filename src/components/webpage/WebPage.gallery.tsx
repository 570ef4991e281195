import { useRef, useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { buildSettings } from '@/core/state/buildSettings';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { EmbeddedPageBridge } from './EmbeddedPageBridge';
import { pageContext } from './pageContext';
import type { PageMessageTable } from './pageMessages';
import { WebPage, type WebPageHandle, type WebPageProps } from './WebPage';

const htmlPage = `<!doctype html>
<body style="margin: 16px; font: 14px/1.4 system-ui, sans-serif">
  <b>A page that the app wrote</b>
  <p role="status">No message from the app.</p>
  <script>
    addEventListener('message', ({ data }) => (document.querySelector('p').textContent = 'Received: ' + data.type));
    ReactNativeWebView.postMessage(JSON.stringify({ type: 'practice-data-request' }));
  </script>
</body>`;

export function WebPageGallery() {
  const practicePage = `${buildSettings.ASSET_STORE_URL}/pages/practice/`;
  return (
    <>
      <Conversation title="A trusted page" url={practicePage} cacheBusting />
      <Conversation
        title="The same page, not trusted"
        url={practicePage}
        trustedOrigins={['https://pages.example']}
        privateMode
      />
      <Conversation title="A page given as HTML" html={htmlPage} height={96} />
      <Specimen title="A page that can't be reached">
        <View style={[styles.frame, styles.tall]}>
          <WebPage url="http://localhost:9/" />
        </View>
      </Specimen>
    </>
  );
}

function Conversation({ title, height = 224, ...props }: WebPageProps & { title: string; height?: number }) {
  const page = useRef<WebPageHandle>(null);
  const [heard, setHeard] = useState<string[]>([]);

  const messages: PageMessageTable = {
    'practice-data-request': (_, postToPage) => {
      const { accessToken, user, themeColor } = pageContext();
      postToPage({ type: 'practice-data-response', message: { accessToken, user, themeColor } });
    },
  };

  return (
    <Specimen title={title}>
      <View testID={title} style={styles.conversation}>
        <View style={[styles.frame, { height }]}>
          <EmbeddedPageBridge
            {...props}
            ref={page}
            title={title}
            messages={messages}
            onMessage={({ type }) => setHeard((before) => [...before, String(type)])}
          />
        </View>
        <View style={styles.row}>
          <AppText type={TextType.SNORMAL} style={styles.heard}>
            {`The app heard: ${heard.join(', ') || 'nothing'}`}
          </AppText>
          <AppButton
            buttonNeutral
            title="Post"
            onPress={() => page.current?.postToPage({ type: 'practice-reminder' })}
          />
        </View>
      </View>
    </Specimen>
  );
}

const styles = AppStyleSheet.create({
  conversation: { gap: 8 },
  frame: { borderWidth: 1, borderColor: CurrentTheme.Theme.BORDER2, borderRadius: 8, overflow: 'hidden' },
  tall: { height: 360 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  heard: { flex: 1, color: CurrentTheme.Theme.NEUTRALCOLOR },
});
