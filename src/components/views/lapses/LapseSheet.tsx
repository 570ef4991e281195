import { CloseButton } from '@/components/dialogs/CloseButton';
import { DynamicHeightModalView } from '@/components/dialogs/DynamicHeightModalView';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Lapse } from './getLapseData';
import { ReportGradient } from './ReportGradient';

/** What to do better. */
export function LapseSheet({ ref, lapse }: { ref: ModalRef; lapse?: Lapse }) {
  const title = texts().common.alert.defectDescriptionText;
  return (
    <DynamicHeightModalView
      ref={ref}
      modalProps={{
        backdropColor: Theme.BLACK,
        backdropOpacity: 0.5,
        swipeToClose: true,
        accessibilityLabel: title,
      }}
      renderHeader={(sheet) => (
        <ReportGradient style={styles.header}>
          <AppText role="heading" type={TextType.SEMIBOLD} style={[CommonStyles.flex, styles.title]}>
            {title}
          </AppText>
          <CloseButton size={14} color={Theme.WHITE} onPress={() => sheet.current?.close()} />
        </ReportGradient>
      )}
    >
      <AppText style={styles.text}>
        {`${lapse?.title ?? ''} : `}
        <AppText trimSpaces={false} style={styles.description}>
          {lapse?.description}
        </AppText>
      </AppText>
    </DynamicHeightModalView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingStart: 16 },
  title: { color: Theme.WHITE },
  text: { padding: 16 },
  description: { color: Theme.NEUTRALCOLOR },
});
