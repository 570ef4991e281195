import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { ShareSheet } from '@/components/share/ShareSheet';
import { useShareSheet } from '@/components/share/useShareSheet';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { APP_BUTTON_BORDER_RADIUS } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  module: LearnerModule;
  /** Closes the dialogue around this, and then goes on. */
  closeThen: (next: () => void) => void;
}

/** Invites the learner to tell others of a completed module. The list behind the dialogue has asked for its link. */
export function ShareCompletion({ module, closeThen }: Props) {
  const { moduleCompletionMessage, pleaseCheckOutThisText } = texts().module;
  const { sheetProps, openShareModal, fetchingBuzzOptionsForShare } = useShareSheet();

  return (
    <View style={styles.block}>
      <AppText type={TextType.SNORMAL} style={styles.invitation}>
        {texts().module.moduleCompletionInspireMessage}
      </AppText>
      <LinearGradient colors={Theme.SHARE_GRADIENT} start={[0, 0]} end={[1, 0]} style={styles.painted}>
        <AppButton
          buttonNeutral
          fontIcon
          image={AppImages.buzzUnfilledSVG}
          tintColor={Theme.WHITE}
          title={texts().share.shareWithOthers}
          numberOfLines={2}
          textType={TextType.BOLD}
          showSpinner={fetchingBuzzOptionsForShare}
          spinnerColor={Theme.WHITE}
          containerStyle={styles.button}
          onPress={openShareModal}
        />
      </LinearGradient>
      <ShareSheet
        {...sheetProps}
        shareConfig={module.shareModuleData}
        completion={{
          buzzPostContent: `${moduleCompletionMessage} ${module.name}.\n${pleaseCheckOutThisText}`,
          closeThen,
        }}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  block: { gap: 8, paddingTop: 16, borderTopWidth: 1, borderTopColor: Theme.GREY2 },
  invitation: { textAlign: 'center' },
  painted: { borderRadius: APP_BUTTON_BORDER_RADIUS, overflow: 'hidden' },
  button: { backgroundColor: Theme.TRANSPARENT },
});
