import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { CardDescription } from '@/components/views/modules/cards/parts/CardDescription';
import { CardPicture } from '@/components/views/modules/cards/parts/CardPicture';
import { cardPicture } from '@/components/views/modules/cards/cardPicture';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { LearnerModule } from '@/models/module/LearnerModule';
import { navigateToModule } from '@/models/module/ModuleNavigation';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { CoachedModule } from './coachingModules';
import { StatusButton } from './StatusButton';

interface Props {
  moduleData: CoachedModule;
  navigation: Navigator;
  isFromCoachingHistory: boolean;
}

/** One of a coaching's modules, with the learner's next step in it. */
export function ModuleCardItem({ moduleData, navigation, isFromCoachingHistory }: Props) {
  const { common, filter, module: words, mySkills } = texts();
  const { moduleInfo: info = {} } = moduleData;
  const percentage = info.completionPercentage ?? 0;
  const isBegun = percentage > 0 && percentage < 100;

  const { moduleType, moduleImageUrl, description } = info;
  const module = new LearnerModule({ moduleType, moduleImageUrl, description });

  const open = () =>
    navigateToModule({
      moduleDetails: {
        moduleId: info.moduleId ?? 0,
        moduleType: info.moduleType ?? undefined,
        moduleName: info.name ?? undefined,
        moduleImageUrl: info.moduleImageUrl ?? undefined,
      },
      navigationProps: navigation,
    });

  return (
    <View style={[outlines.card, styles.card]}>
      <CardPicture {...cardPicture(module)} style={styles.picture} />
      <View style={styles.details}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={1}>
          {info.name}
        </AppText>
        <CardDescription module={module} lines={1} />
        <AppText type={TextType.SNORMAL} style={styles.facts}>
          {`${words.activitiesText}: ${info.activityCount ?? 0}  ·  ${filter.duration}: ${durationText(info.estimatedTime)}`}
        </AppText>
        {!isFromCoachingHistory && (
          <View style={styles.button}>
            <StatusButton
              isCompleted={percentage === 100}
              title={isBegun ? common.continueText : mySkills.startLearning}
              label={info.name ?? undefined}
              onPress={open}
            />
          </View>
        )}
      </View>
    </View>
  );
}

function durationText(minutes?: number | null) {
  const { minsText, minText } = texts().artifact;
  return !minutes || minutes < 1 ? `<1 ${minText}` : `${minutes} ${minsText}`;
}

const styles = AppStyleSheet.create({
  card: { flexDirection: 'row', overflow: 'hidden' },
  picture: { width: 80, minHeight: 87 },
  details: { flex: 1, gap: 4, padding: 12 },
  facts: { color: CurrentTheme.Theme.NEUTRALCOLOR },
  button: { alignSelf: 'flex-start', marginTop: 8 },
});
