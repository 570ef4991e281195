import { memo } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { FoldingCard } from '@/components/cards/FoldingCard';
import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { FileUtils } from '@/core/FileUtils';
import { texts } from '@/language/texts';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import {
  type AssessmentCardItem,
  type AssessmentRow,
  getAssessmentStatusDetails,
  numbered,
} from './assessmentTables';

/** What is to be graded: all of a card, or the question of one of its rows. */
export type GradingEntry = AssessmentCardItem & Partial<AssessmentRow>;

interface Props {
  item: AssessmentCardItem;
  itemKey: string;
  index: number;
  /** Without it there is nothing to do but to read. */
  onEvaluate?: (entry: GradingEntry) => void;
  isNumbered?: boolean;
  /** The labels are long and the values short, as in a score sheet. */
  hasShortValues?: boolean;
}

export const AssessmentCard = memo(function AssessmentCard(props: Props) {
  const { item, itemKey, index, onEvaluate, isNumbered, hasShortValues } = props;
  const { evaluate } = texts().activity.assignment;
  return (
    <FoldingCard
      itemKey={itemKey}
      heading={<Heading item={item} title={isNumbered ? numbered(index, item.title) : item.title} />}
      footer={
        onEvaluate &&
        !item.shouldHideFooterButton && (
          <View style={styles.footer}>
            <AppButton
              buttonNeutral
              title={evaluate}
              textType={TextType.SEMIBOLD}
              aria-label={`${evaluate}, ${item.title}`}
              containerStyle={styles.quietButton}
              textStyle={styles.quietText}
              onPress={() => onEvaluate(item)}
            />
          </View>
        )
      }
    >
      {item.rows.map((row) => (
        <View key={`${row.key} ${row.questionId}`} style={styles.row}>
          <AppText style={styles.label}>{row.label}</AppText>
          <View style={hasShortValues ? styles.shortValue : styles.value}>
            {row.buttonName && onEvaluate ? (
              <AppButton
                buttonNeutral
                title={row.buttonName}
                aria-label={`${row.buttonName}, ${row.label}`}
                textType={TextType.SEMIBOLD}
                containerStyle={styles.quietButton}
                textStyle={styles.quietText}
                onPress={() => onEvaluate({ ...item, ...row })}
              />
            ) : (
              <AppText type={TextType.SEMIBOLD}>{row.value}</AppText>
            )}
          </View>
        </View>
      ))}
    </FoldingCard>
  );
});

function Heading({ item, title }: { item: AssessmentCardItem; title: string }) {
  const { userName, profilePic, status } = item;
  const tag = status === undefined ? undefined : getAssessmentStatusDetails(status);
  return (
    <View style={styles.heading}>
      {userName !== undefined && (
        <ProfileAvatar
          size={35}
          name={userName}
          profileImage={profilePic && FileUtils.getThumbnailUrl(profilePic)}
        />
      )}
      <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)} style={styles.title}>
        {title}
      </AppText>
      {tag && (
        <TagView
          text={tag.text}
          textStyle={{ color: tag.color }}
          ctrStyle={[styles.tag, { backgroundColor: tag.backgroundColor }]}
        />
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  tag: { maxWidth: 130, alignSelf: 'center' },
  row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 4 },
  label: { flex: 3, color: Theme.NEUTRALCOLOR },
  value: { flex: 4 },
  shortValue: { minWidth: 88, alignItems: 'flex-end' },
  footer: {
    alignItems: 'flex-end',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Theme.BORDER6,
  },
  // One in each card: filled ones would drown the names.
  quietButton: { minHeight: TOUCH_TARGET, paddingHorizontal: 0, backgroundColor: Theme.TRANSPARENT },
  quietText: { color: brandOn(Theme.WHITE) },
});
