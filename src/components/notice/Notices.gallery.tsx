import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { InfoTooltip } from '@/components/tooltip/InfoTooltip';
import { ShareLinkTooltip } from '@/components/tooltip/ShareLinkTooltip';
import type { Notice } from '@/core/services';

import { showNotice } from './showNotice';

const lasting: Notice = { text: 'Downloading', duration: 'untilDismissed', action: { text: 'Dismiss' } };

const notices: Record<string, Notice> = {
  Short: { text: 'Link Copied', duration: 'short' },
  Success: { text: 'Your assignment has been submitted', color: 'SUCCESS' },
  Warning: { text: 'Something went wrong', color: 'WARNING' },
  Failure: {
    text: 'The file could not be downloaded. Check your connection and try again.',
    color: 'ALERT',
    action: { text: 'Try Again', onPress: () => showNotice(lasting) },
  },
  Lasting: lasting,
};

export function NoticesGallery() {
  return (
    <>
      <Specimen title="Notices" layout="row">
        {Object.entries(notices).map(([name, notice]) => (
          <AppButton key={name} buttonNeutral title={name} onPress={() => showNotice(notice)} />
        ))}
      </Specimen>

      <Specimen title="Tooltips: below, above, at the edge">
        <View style={styles.spread}>
          <InfoTooltip text="Department can’t be edited" />
          <InfoTooltip text="Awaiting Acceptance" placement="top" />
          <InfoTooltip text="Modules are shown in the language that you choose here, wherever their authors have provided it." />
        </View>
      </Specimen>

      <Specimen title="Copying a link: done, refused" layout="row">
        {[true, false].map((isCopied) => (
          <ShareLinkTooltip
            key={String(isCopied)}
            isTooltipDisplayed
            tooltipMessage="Copy link to share the Journey"
            copyUrlOnPress={async () => isCopied}
          />
        ))}
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({
  spread: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 12 },
});
