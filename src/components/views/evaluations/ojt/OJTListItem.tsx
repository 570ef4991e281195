import { memo } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { FoldingCard } from '@/components/cards/FoldingCard';
import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { InfoTooltip } from '@/components/tooltip/InfoTooltip';
import { shownDate } from '@/components/views/evaluations/shownDate';
import { texts } from '@/language/texts';
import { OjtRole } from '@/models/codes/evaluationCodes';
import { brandOn, quietOn, visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { OjtStatus } from './ojtCodes';
import { type OjtDetailRow, OjtHelper } from './OjtHelper';
import { type OjtListEntry, type OjtRole as Role, trainingKey } from './OjtListEntry';

interface Props {
  ojtItem: OjtListEntry;
  /** The side on which the user is. */
  ojtType: Role;
  shouldCollapse?: boolean;
  /** The evaluator's next step. */
  onPressItem: (entry: OjtListEntry) => void;
  onReset: (entry: OjtListEntry) => void;
  navigateToViewLastResponse: (entry: OjtListEntry) => void;
}

export const OJTListItem = memo(function OJTListItem({ shouldCollapse = true, ...props }: Props) {
  const { ojtItem, ojtType } = props;
  const hasFooter = ojtType === OjtRole.CONDUCT || OjtHelper.canShowActionButtonForEvaluatee(ojtItem.status);
  return (
    <View style={styles.place}>
      <FoldingCard
        itemKey={trainingKey(ojtItem)}
        startsOpen={!shouldCollapse}
        heading={<Person {...props} />}
        footer={hasFooter && <Actions {...props} />}
      >
        {OjtHelper.ojtDetailsRowBasedOnStatus(ojtItem).map((row) => (
          <Detail key={row.key} row={row} />
        ))}
      </FoldingCard>
    </View>
  );
});

/** The other one. */
function Person({ ojtItem, ojtType }: Props) {
  const { status, userName, evaluatorName } = ojtItem;
  const color = OjtHelper.statusTagColor(status);
  const isUntouched = status === OjtStatus.NOT_STARTED;
  const name = ojtType === OjtRole.CONDUCT ? userName : evaluatorName;
  return (
    <View style={styles.person}>
      <ProfileAvatar name={name} size={36} />
      <View style={styles.words}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(1)}>
          {name}
        </AppText>
        <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(1)}>
          {ojtItem.name}
        </AppText>
        {color && (
          <View style={styles.status}>
            <View style={[styles.dot, { backgroundColor: color }, isUntouched && styles.untouchedDot]} />
            <AppText
              type={TextType.SMEDIUM}
              style={[
                styles.statusText,
                { color: isUntouched ? Theme.TEXTCOLORFOUR : visibleOn(Theme.WHITE, color) },
              ]}
            >
              {OjtHelper.statusText(status)}
            </AppText>
          </View>
        )}
      </View>
    </View>
  );
}

function Detail({ row: { title, value, isDate, tooltipText } }: { row: OjtDetailRow }) {
  return (
    <View style={styles.detail}>
      <View style={styles.title}>
        <AppText type={TextType.SNORMAL} style={styles.titleText}>
          {title}
        </AppText>
        {tooltipText && <InfoTooltip glyphSize={16} text={tooltipText} />}
      </View>
      <AppText type={TextType.SSEMIBOLD} style={styles.value}>
        {isDate ? shownDate(value) : String(value ?? '-')}
      </AppText>
    </View>
  );
}

function Actions({ ojtItem, ojtType, onPressItem, onReset, navigateToViewLastResponse }: Props) {
  const { status } = ojtItem;
  const { ojt } = texts();
  if (ojtType === OjtRole.TAKE)
    return (
      <View style={styles.actions}>
        <AppButton
          buttonNeutral
          title={ojt.viewLastResponse}
          onPress={() => navigateToViewLastResponse(ojtItem)}
        />
      </View>
    );
  return (
    <View style={styles.actions}>
      {status === OjtStatus.CONCLUDED && (
        <AppButton
          buttonNeutral
          title={ojt.reEvaluate}
          containerStyle={styles.outlined}
          textStyle={styles.outlinedText}
          onPress={() => onReset(ojtItem)}
        />
      )}
      <AppButton
        buttonNeutral
        title={OjtHelper.actionButtonText(status)}
        disabled={OjtHelper.isActionButtonDisabled(status)}
        onPress={() => onPressItem(ojtItem)}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  place: { paddingVertical: 6 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  untouchedDot: { borderWidth: 1, borderColor: Theme.NEUTRALCOLOR },
  statusText: { flexShrink: 1 },
  detail: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  titleText: { flexShrink: 1, color: quietOn(Theme.WHITE) },
  value: { flex: 1 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 12,
  },
  outlined: {
    borderWidth: 1,
    borderColor: Theme.PRIMARYCOLOR,
    backgroundColor: Theme.WHITE,
    boxShadow: 'none',
  },
  outlinedText: { color: brandOn(Theme.WHITE) },
});
