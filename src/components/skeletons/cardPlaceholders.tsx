import { type DimensionValue, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { DASHBOARD_BOTTOM_MARGIN } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { clientPartnerFile } from '@/models/partners/clientPartnerFile';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { exploreVersionHeight, moduleCardHeight, outlines } from './outlines';
import { Bars, Round, usePageWidth } from './shapes';
import { ShimmerView } from './ShimmerView';

export interface CardProps {
  /** In a row a card has a width of its own; in a grid it fills its column. */
  horizontal?: boolean;
}

const cardIn = (horizontal?: boolean) => [
  outlines.card,
  horizontal ? [outlines.place, outlines.sideways] : outlines.gridPlace,
];

function PictureCard({ horizontal, bars }: CardProps & { bars: DimensionValue[] }) {
  return (
    <View style={[cardIn(horizontal), { height: moduleCardHeight() }]}>
      <ShimmerView style={outlines.picture} />
      <Bars widths={bars} style={styles.text} />
      <View style={[outlines.strip, styles.strip]} />
    </View>
  );
}

export function ModuleCardPlaceholder({ horizontal }: CardProps) {
  return <PictureCard horizontal={horizontal} bars={horizontal ? [150, 100] : ['90%', '75%']} />;
}

export function ExploreSearchPlaceholder({ horizontal }: CardProps) {
  return <PictureCard horizontal={horizontal} bars={[140, 90]} />;
}

/** In the widgets that offer modules and artifacts. */
export function ExploreCardPlaceholder({ horizontal }: CardProps) {
  if (!horizontal) return <ModuleCardPlaceholder />;
  const height = outlines.explore.height + exploreVersionHeight();
  return (
    <View style={[outlines.card, outlines.explore, { height }]}>
      <ShimmerView style={[outlines.picture, styles.explorePicture]} />
      <Bars widths={[140, 90]} style={styles.text} />
    </View>
  );
}

export function EvaluationCardPlaceholder({ horizontal }: CardProps) {
  if (!horizontal) return <ModuleCardPlaceholder />;
  return (
    <View style={[outlines.card, outlines.place, outlines.evaluation]}>
      <ShimmerView style={[outlines.picture, outlines.evaluationPicture]} />
      <Bars widths={[140, 90]} style={styles.text} />
    </View>
  );
}

export function MySkillPlaceholder({ horizontal }: CardProps) {
  return (
    <View style={[cardIn(horizontal), outlines.mySkill]}>
      <ShimmerView style={outlines.picture} />
      <Bars widths={['90%', '60%']} style={styles.text} />
    </View>
  );
}

export function SkillCardPlaceholder({ horizontal }: CardProps) {
  return (
    <View style={cardIn(horizontal)}>
      <ShimmerView style={[styles.byRatio, AppConfig.skillListingItemImageRatio]} />
      <Bars widths={['80%', '55%']} style={[styles.text, outlines.skillDetails]} />
      <View style={[outlines.strip, styles.strip]} />
    </View>
  );
}

export function ProgramCardPlaceholder({ horizontal }: CardProps) {
  return (
    <View style={cardIn(horizontal)}>
      <ShimmerView style={[styles.byRatio, outlines.programPicture]} />
      <Bars widths={['80%', '40%']} style={[styles.text, outlines.programDetails]} />
    </View>
  );
}

function WidePictureCard({ outline }: { outline: ViewStyle }) {
  return (
    <View style={[outlines.card, outlines.place, outline]}>
      <ShimmerView style={outlines.widePicture} />
      <Bars widths={[140, 90]} style={styles.text} />
    </View>
  );
}

export function PartnerCardPlaceholder() {
  if (clientPartnerFile()) return <ShimmerView style={[outlines.place, outlines.logoTile]} />;
  return <WidePictureCard outline={outlines.partner} />;
}

export function CollectionCardPlaceholder() {
  return <WidePictureCard outline={outlines.collection} />;
}

export function TeamCardPlaceholder({ horizontal }: CardProps) {
  return (
    <View style={[cardIn(horizontal), outlines.team]}>
      <ShimmerView style={outlines.teamPicture} />
      <Bars widths={[140, 90]} style={styles.underPicture} />
    </View>
  );
}

export function CertificatePlaceholder({ horizontal }: CardProps) {
  return (
    <View style={[cardIn(horizontal), outlines.certificate]}>
      <ShimmerView style={outlines.teamPicture} />
      <Bars widths={['80%', '60%']} style={styles.text} />
    </View>
  );
}

export function JourneyCardPlaceholder({ horizontal }: CardProps) {
  const page = usePageWidth();
  return horizontal ? (
    <View style={[cardIn(true), styles.lowCard, outlines.journey]}>
      <Bars widths={[Math.min(170, page / 2 - 20), 100]} />
    </View>
  ) : (
    <View style={[cardIn(false), styles.journey, styles.centred]}>
      <Round width={50} />
      <ShimmerView width={100} />
      <Round width={70} height={24} />
    </View>
  );
}

export function LearningProgressPlaceholder({ horizontal }: CardProps) {
  return (
    <View style={[cardIn(horizontal), styles.lowCard, styles.centred, horizontal && styles.tile]}>
      <ShimmerView width={32} style={styles.square} />
      <ShimmerView width={80} />
    </View>
  );
}

export function CoachingPlaceholder({ horizontal }: CardProps) {
  const width = useWindowDimensions().width - 32;
  return (
    <View style={[outlines.card, outlines.place, styles.lowCard, styles.coaching, horizontal && { width }]}>
      <Bars widths={[200, 250]} style={styles.centredBars} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  text: { flexGrow: 1, padding: 12 },
  byRatio: { ...outlines.picture, height: 'auto' },
  explorePicture: { height: outlines.explore.width / 1.5 },
  strip: { backgroundColor: CurrentTheme.Theme.PALEGREY },
  centred: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 12 },
  centredBars: { alignItems: 'center' },
  underPicture: { alignItems: 'center', padding: 12 },
  lowCard: { height: 100, justifyContent: 'center', padding: 12 },
  journey: { minHeight: outlines.journey.minHeight },
  tile: { width: 160 },
  square: { height: 32 },
  // It gives way where the dashboard is narrower than the window.
  coaching: { flexShrink: 1, marginBottom: DASHBOARD_BOTTOM_MARGIN },
});
