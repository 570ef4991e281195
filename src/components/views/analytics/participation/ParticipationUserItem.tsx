import { memo, type ReactNode } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { PersonRow } from '@/components/views/analytics/PersonRow';
import { reportStyles } from '@/components/views/analytics/reportStyles';
import { getMoment } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { textEnd } from '@/platform/direction/direction';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import type { ParticipatingUser } from './fetchParticipation';

/** When, how often and how long one person was there. */
export const ParticipationUserItem = memo(function ParticipationUserItem({
  user,
}: {
  user: ParticipatingUser;
}) {
  const { userFullName, userName, lastLoginTime, appcount, webcount, timeSpent } = user;
  const { lastLogin, appLogins, webLogins } = texts().peopleAnalytics;
  const isFontLarge = fontScale() > 1.4;
  const lastDay = lastLoginTime ? DateUtils.formatDate(lastLoginTime, "DD\u00a0MMM'\u00a0YY") : '-';

  return (
    <View style={[reportStyles.card, styles.card]}>
      <PersonRow name={userFullName} userName={userName}>
        <AppText type={TextType.SNORMAL} style={[styles.lastLogin, !isFontLarge && styles.atEnd]}>
          {`${lastLogin} ${lastDay}`}
        </AppText>
      </PersonRow>
      <View style={[styles.figures, isFontLarge && styles.stacked]}>
        <Figure text={countedLogins(appLogins, appcount)}>
          <SvgImage source={IllustrationNames.appView} width={12} height={20} />
        </Figure>
        {!isFontLarge && <Dot />}
        <Figure text={countedLogins(webLogins, webcount)}>
          <SvgImage source={IllustrationNames.webView} width={20} height={13} />
        </Figure>
        {!isFontLarge && <Dot />}
        <Figure
          text={timeSpent && timeSpent > 0 ? getMoment().duration(timeSpent, 'minutes').humanize() : '0'}
        >
          <Glyph name={AppImages.time2SVG} size={20} color={Theme.TEXTCOLORTEN} />
        </Figure>
      </View>
    </View>
  );
});

function countedLogins(template: string, count: number | null | undefined) {
  const { login, logins } = texts().common;
  return stringTemplateParser(template, {
    itemCount: count ?? 0,
    login: count === 1 ? login : logins,
  });
}

const Figure = ({ text, children }: { text: string; children: ReactNode }) => (
  <View style={styles.figure}>
    {children}
    <AppText type={TextType.SNORMAL} style={styles.figureText}>
      {text}
    </AppText>
  </View>
);

const Dot = () => <View style={styles.dot} />;

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { minHeight: 105, justifyContent: 'space-between', gap: 12 },
  lastLogin: { flexShrink: 1, color: Theme.NEUTRALCOLOR },
  // The date stays in one piece, under its label where both don't fit.
  atEnd: { ...textEnd, flexShrink: 0, maxWidth: '40%' },
  figures: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
  figure: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  figureText: { flexShrink: 1 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Theme.SILVER },
});
