import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { outlines } from './outlines';
import { Bars, Round, usePageWidth } from './shapes';
import { ShimmerView } from './ShimmerView';

const { Theme } = CurrentTheme;
const card = [outlines.card, outlines.place];

function PictureAndTitle() {
  return (
    <View style={outlines.row}>
      <ShimmerView style={outlines.thumbnail} />
      <Bars widths={[180, 140]} />
    </View>
  );
}

export function ModuleRowPlaceholder() {
  return (
    <View style={card}>
      <View style={CommonStyles.flexRow}>
        <ShimmerView style={styles.cover} />
        <Bars widths={[180, 140]} style={styles.besideCover} />
      </View>
      <View style={styles.foot}>
        <ShimmerView width={200} />
      </View>
    </View>
  );
}

export function CompletedModulePlaceholder() {
  return (
    <View style={card}>
      <PictureAndTitle />
    </View>
  );
}

export function PendingSurveyPlaceholder() {
  return (
    <View style={[card, styles.padded]}>
      <Bars widths={[180, 140]} />
    </View>
  );
}

export function LeaderboardLogPlaceholder() {
  const page = usePageWidth();
  return (
    <View style={[card, outlines.row]}>
      <Bars widths={[page / 1.7, page / 2.2]} style={CommonStyles.flex} />
      <Round width={50} height={24} />
    </View>
  );
}

export function NotificationPlaceholder() {
  const page = usePageWidth();
  return (
    <View style={[outlines.row, styles.notification]}>
      <Round width={50} />
      <Bars widths={[page / 1.5, page / 1.8]} />
    </View>
  );
}

export function BuzzPostPlaceholder() {
  const page = usePageWidth();
  return (
    <View style={[card, styles.padded, styles.post]}>
      <View style={styles.line}>
        <Round width={50} />
        <Bars widths={[page / 1.8]} />
      </View>
      <ShimmerView style={styles.postPicture} />
      <Round width={120} height={24} />
      <ShimmerView width={page / 1.6} />
    </View>
  );
}

export function BuzzCommentPlaceholder() {
  return (
    <View style={[outlines.place, styles.comment]}>
      <Round width={35} color={Theme.COMMENT_BACKGROUND} />
      <ShimmerView width={200} style={styles.bubble} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  cover: { width: 80, height: 80, borderRadius: 0, borderTopStartRadius: outlines.card.borderRadius },
  besideCover: { padding: 12 },
  foot: {
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderTopWidth: AppStyleSheet.hairlineWidth,
    borderTopColor: Theme.PALEGREY,
  },
  padded: { padding: 16, gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  notification: { paddingHorizontal: 16, paddingVertical: 10 },
  post: { borderWidth: AppStyleSheet.hairlineWidth, borderColor: Theme.PALEGREY },
  postPicture: { height: 150 },
  // Below the bubble there is a line with its time.
  comment: { flexDirection: 'row', gap: 8, paddingBottom: 24 },
  bubble: { height: 56, borderRadius: 16, backgroundColor: Theme.COMMENT_BACKGROUND },
});
