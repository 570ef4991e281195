import { ScrollView, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { MySkillsListView } from '@/components/views/skills/mySkills/MySkillsListView';
import { goBack } from '@/core/navigateTo';
import { EventBus } from '@/core/state/EventBus';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { ManagerRemarks } from './ManagerRemarks';

/** The manager has agreed to the learner's next role: what they wrote, and the skills that came with it. */
export function CareerUpskillingRequest({ navigation, route }: ScreenProps<'CareerUpskillingRequest'>) {
  const { managerComments, targetRoleName, skills } = route.params;
  useHeader<'CareerUpskillingRequest'>({ headerTitle: 'Career-based Upskilling Request' });

  function finish() {
    goBack(navigation);
    EventBus.fire('refreshDashboardView');
  }

  const { mySkills, notification, common } = texts();
  const approval = stringTemplateParser(mySkills.upskillingApproveText, {
    career: targetRoleName,
  });
  return (
    <ScrollView style={CommonStyles.bgColor} contentContainerStyle={styles.page}>
      <View style={[CommonStyles.readingColumn, styles.column]}>
        <View style={styles.card}>
          <View style={styles.row}>
            <IllustrationRenderer
              source={IllustrationNames.upSkillingRequestApproved}
              width={72}
              height={72}
            />
            <AppText type={TextType.BOLD} numberOfLines={4} style={styles.words}>
              {approval}{' '}
              <AppText type={TextType.BOLD} style={styles.approved}>
                {notification.approvedText.toLowerCase()}
              </AppText>
            </AppText>
          </View>
          <AppText style={styles.quiet}>{mySkills.carrerBasedSkillsAdded}</AppText>
        </View>

        {!!managerComments?.trim() && (
          <View style={styles.section}>
            <AppText role="heading" type={TextType.SEMIBOLD}>
              {mySkills.managerRemarksText}
            </AppText>
            <ManagerRemarks remarks={managerComments} />
          </View>
        )}

        <View style={styles.row}>
          <IllustrationRenderer source={IllustrationNames.informationSvg} width={20} height={20} />
          <AppText style={[styles.words, styles.quiet]}>{mySkills.pinDesiredSkills}</AppText>
        </View>
      </View>
      <MySkillsListView
        horizontal
        fromUpskillingScreen
        showLimitedItems
        mySkillsData={skills ?? []}
        navigation={navigation}
      />
      <View style={[CommonStyles.readingColumn, styles.column]}>
        <AppButton
          buttonNeutral
          title={common.continueText}
          containerStyle={styles.button}
          textStyle={styles.buttonText}
          onPress={finish}
        />
      </View>
    </ScrollView>
  );
}

const { Theme } = CurrentTheme;
const brand = brandOn(Theme.BACKGROUNDCOLOR);

const styles = AppStyleSheet.create({
  page: { gap: 16, paddingVertical: 16 },
  column: { gap: 24, paddingHorizontal: 16 },
  card: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: Theme.WHITE, ...CommonStyles.shadowView },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  approved: { color: Theme.COMPLETED_TEXT },
  quiet: { color: Theme.COREGREY2 },
  section: { gap: 8 },
  button: { borderWidth: 1, borderColor: brand, backgroundColor: Theme.TRANSPARENT },
  buttonText: { color: brand },
});
