import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Pager } from '@/components/pager/Pager';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import {
  extensionOf,
  kindOf,
  type ShownAttachment,
} from '@/components/views/media/attachment/ShownAttachment';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';
import { useBack } from '@/platform/back/useBack';
import { accentOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AdaptiveAttachmentVideo } from './AdaptiveAttachmentVideo';
import { AttachmentPagesViewer } from './AttachmentPagesViewer';
import { AudioAttachmentPlayer } from './AudioAttachmentPlayer';
import { NoPreviewView } from './NoPreviewView';
import { ViewerLoader } from './ViewerStates';

interface AttachmentDetails {
  attachments: readonly ShownAttachment[];
  /** The one that shows first. */
  index?: number;
  /** A `DocumentAPIURL`. */
  apiUrl?: string;
  /** They are files on the device. */
  isLocalFile?: boolean;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    AttachmentView: { attachmentDetails: AttachmentDetails; onGoBack?: () => void };
  }
}

const { Theme } = CurrentTheme;

/** Some attachments on black, one to a page. */
export function AttachmentView({ navigation, route }: ScreenProps<'AttachmentView'>) {
  const { attachmentDetails: details, onGoBack } = route.params;
  const isInFront = useIsFocused();

  function onBackPress() {
    navigation.goBack();
    onGoBack?.();
    return true;
  }
  useHeader<'AttachmentView'>({ handleBack: onBackPress });
  useBack(onBackPress, isInFront);

  return (
    <SafeAreaView style={styles.screen}>
      {isInFront && <AppStatusBar hide translucent barStyle={BarStyle.LIGHT} />}
      <Pager
        testID="attachments"
        items={details.attachments}
        initialIndex={details.index}
        builtAround={1}
        dotColor={DOT_COLOR}
        activeDotColor={Theme.WHITE}
        style={CommonStyles.flex}
        renderUnbuiltPage={() => <ViewerLoader text={texts().common.fetchingView.loadingInProgress} />}
        renderPage={(attachment, { isCurrent }) => (
          // Out of the flow, or a long document would ask for the height of all its pages.
          <View style={StyleSheet.absoluteFill}>
            <Page {...details} attachment={attachment} isCurrent={isCurrent && isInFront} />
          </View>
        )}
      />
    </SafeAreaView>
  );
}

type PageProps = AttachmentDetails & { attachment: ShownAttachment; isCurrent: boolean };

function Page({ attachment, apiUrl = '', isLocalFile, isCurrent }: PageProps) {
  const shared = { attachment, apiUrl };
  switch (kindOf(attachment)) {
    case 'video':
      return (
        <AdaptiveAttachmentVideo
          {...shared}
          attachmentUrl={attachment.uri ?? ''}
          exposeControls
          rate={isCurrent ? 1 : 0}
          enableOnPressThumbnail={false}
        />
      );
    case 'audio':
      return (
        <AudioAttachmentPlayer
          {...shared}
          isLocalFile={isLocalFile}
          isFocused={isCurrent}
          enableOnPressThumbnail={false}
          audioContainerStyle={styles.audio}
        />
      );
    case 'image':
    case 'document':
      return <AttachmentPagesViewer {...shared} />;
    case 'other':
      return <NoPreviewView fileExtension={extensionOf(attachment)} />;
  }
}

/** A dark accent can't be seen on black, and white is the current dot's. */
const DOT_COLOR = accentOn(Theme.BLACK) === Theme.ACCENTCOLOR ? Theme.ACCENTCOLOR : Theme.NEUTRALCOLOR;

const styles = AppStyleSheet.create({
  screen: { flex: 1, backgroundColor: Theme.BLACK },
  audio: { width: 100, minHeight: 100, borderWidth: 0 },
});
