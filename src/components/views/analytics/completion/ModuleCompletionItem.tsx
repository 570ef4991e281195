import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { ProgressBar } from '@/components/progress/ProgressBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { twoDecimals } from '@/core/base/twoDecimals';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { Module } from '@/models/module/Module';
import { percentOf } from '@/models/people/percentOf';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { cardShape } from './cardShape';
import type { ModuleReport } from './fetchModuleReport';

interface Props {
  module: ModuleReport;
  onPress: (module: ModuleReport) => void;
}

/** A module, and how many of the manager's people are through with it. Without learners it leads nowhere. */
export const ModuleCompletionItem = memo(function ModuleCompletionItem({ module, onPress }: Props) {
  const { moduleImage, moduleName, skillName, averageScore, passPercentage } = module;
  const { peopleAnalytics } = texts();
  const typeName = Module.getModuleTypeText(module);
  const userCount = module.userCount ?? 0;
  const completed = percentOf(module.completionCount, userCount);

  return (
    <AppTouchable disabled={userCount === 0} highlight style={styles.card} onPress={() => onPress(module)}>
      <View style={cardShape.picture}>
        <Picture
          source={moduleImage ? { uri: moduleImage } : AppImages.placeholderImage}
          placeholder={AppImages.placeholderImage}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={styles.facts}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)}>
          {moduleName}
        </AppText>
        <View>
          <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(1)} style={styles.quiet}>
            {skillName}
          </AppText>
          {!!typeName && (
            <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(1)} style={styles.quiet}>
              {`(${typeName})`}
            </AppText>
          )}
        </View>
        <View>
          <AppText type={TextType.SNORMAL}>
            {stringTemplateParser(peopleAnalytics.learnersEnrolled, { participationCount: userCount })}
          </AppText>
          <AppText type={TextType.SNORMAL}>
            {stringTemplateParser(peopleAnalytics.assessmentAverageScore, {
              averageScore: averageScore ? twoDecimals(averageScore) : 'NA',
            })}
          </AppText>
        </View>
        <View style={styles.completion}>
          <AppText type={TextType.SSEMIBOLD}>
            {stringTemplateParser(peopleAnalytics.completionPercentage, { completionPercentage: completed })}
          </AppText>
          <ProgressBar percent={completed} />
        </View>
        <AppText type={TextType.SNORMAL}>
          {`${peopleAnalytics.passPercentage} ${twoDecimals(passPercentage)}%`}
        </AppText>
      </View>
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { ...cardShape.card, backgroundColor: Theme.WHITE },
  facts: { flex: 1, justifyContent: 'space-between', gap: 4, padding: 12 },
  quiet: { color: Theme.NEUTRALCOLOR },
  completion: { gap: 4 },
});
