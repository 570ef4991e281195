import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { showSkillWarning } from '@/components/views/skills/showSkillWarning';
import { type CareerProgress, type RoleDetails, SkillService } from '@/components/views/skills/SkillService';
import { unlessDone } from '@/core/http/unlessDone';
import { closeAbove, ifInFront, navigateTo, type ScreenNavigator } from '@/core/navigateTo';
import { EventBus } from '@/core/state/EventBus';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { CareerBannerColors } from '@/theme/featureColors';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { type CareerPageRoute, careerRequestData, careerStep, isUpskilling } from './careerStep';
import { PictureTile } from './PictureTile';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    CareerUpskillingRequest: CareerProgress;
    CareerAdvancementWebView: {
      headerTitle: string;
      navigation: ScreenNavigator;
      careerRequestData: ReturnType<typeof careerRequestData>;
      onClose: () => void;
    };
  }
}

interface Props {
  roleDetails: RoleDetails;
  navigation: ScreenNavigator;
  /** Of the video that explains role scores. */
  apiUrl: string;
}

/** The learner's role with its score, and the next step on their career path. */
export function CareerProgressionTile({ roleDetails, navigation, apiUrl }: Props) {
  const [isStarting, setStarting] = useState(false);
  const { banner, button } = careerStep(roleDetails);

  function openCareerPage(routeToLoad: CareerPageRoute) {
    navigateTo(navigation, 'CareerAdvancementWebView', {
      headerTitle: texts().mySkills.careerProgression,
      navigation,
      careerRequestData: careerRequestData(routeToLoad),
      onClose: () => closeAbove(navigation),
    });
  }

  async function startUpskilling() {
    setStarting(true);
    try {
      const answer = await unlessDone(SkillService.updateCareerProgress(), isUpskilling);
      EventBus.fire('refreshDashboardView');
      if (!answer || typeof answer !== 'object') return;
      const { managerComments, targetRoleName, skills } = answer;
      navigateTo(ifInFront(navigation), 'CareerUpskillingRequest', {
        managerComments,
        targetRoleName,
        skills,
      });
    } catch {
      showSkillWarning();
    } finally {
      setStarting(false);
    }
  }

  const explainScore = () =>
    navigateTo(navigation, 'AttachmentView', {
      attachmentDetails: { attachments: [{ attachmentId: 0, uri: apiUrl, fileExtension: 'mp4' }] },
    });

  return (
    <PictureTile picture={AppImages.roleTileBg}>
      <View style={styles.top}>
        <View style={styles.role}>
          <AppText type={TextType.MBOLD} style={styles.white}>
            {roleDetails.role}
          </AppText>
          {button && (
            <AppButton
              buttonNeutral
              title={button.title}
              textType={TextType.SBOLD}
              numberOfLines={2}
              showSpinner={isStarting}
              containerStyle={styles.button}
              textStyle={styles.buttonText}
              onPress={() =>
                button.routeToLoad ? openCareerPage(button.routeToLoad) : void startUpskilling()
              }
            />
          )}
        </View>
        <RoleScore score={roleDetails.roleScore} onExplain={explainScore} />
      </View>
      {!!banner && (
        <LinearGradient
          colors={CareerBannerColors}
          start={{ x: 0.3, y: 0.1 }}
          end={{ x: 0.8, y: 1 }}
          style={styles.banner}
        >
          <AppText type={TextType.SBOLD} style={styles.white}>
            {banner}
          </AppText>
        </LinearGradient>
      )}
    </PictureTile>
  );
}

function RoleScore({ score, onExplain }: { score?: number | null; onExplain: () => void }) {
  return (
    <View style={styles.score}>
      <View style={styles.circle}>
        <IllustrationRenderer source={IllustrationNames.subtract} containerStyle={styles.ring} />
        {score != null && (
          <AppText type={TextType.LBOLD} lineHeight={22} allowFontScaling={false} style={styles.white}>
            {Math.round(score)}
          </AppText>
        )}
        <AppText type={TextType.XSNORMAL} allowFontScaling={false} style={styles.white}>
          /100
        </AppText>
      </View>
      <AppTouchable
        touchableNeutral
        hitSlop={hitSlopFor(TOUCH_TARGET, 20)}
        style={styles.explain}
        onPress={onExplain}
      >
        <AppText type={TextType.SSEMIBOLD} style={[styles.white, styles.shrinks]}>
          {texts().mySkills.roleScore}
        </AppText>
        <Glyph name={AppImages.information} size={14} color={Theme.WHITE} />
      </AppTouchable>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  white: { color: Theme.WHITE },
  shrinks: { flexShrink: 1 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  role: { flex: 1, alignItems: 'flex-start', gap: 12 },
  button: { maxWidth: '100%', minHeight: 36, borderRadius: 18, backgroundColor: Theme.WHITE },
  buttonText: { color: brandOn(Theme.WHITE) },
  score: { maxWidth: '40%', alignItems: 'center', gap: 8 },
  circle: { width: 72, height: 72, alignItems: 'center', justifyContent: 'center' },
  // The drawing has one size of its own, 44.
  ring: { position: 'absolute', transform: [{ scale: 72 / 44 }] },
  explain: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  banner: {
    minHeight: 50,
    justifyContent: 'center',
    margin: 16,
    marginTop: 0,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
  },
});
