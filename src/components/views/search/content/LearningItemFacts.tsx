import { useWindowDimensions, View } from 'react-native';

import { Glyph, type GlyphProps } from '@/components/images/Glyph';
import { Picture } from '@/components/images/Picture';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { chip } from '@/components/views/modules/cards/parts/CardTags';
import { objectsIn } from '@/core/base/json';
import { TimeUtils } from '@/core/base/TimeUtils';
import { Utils } from '@/core/Utils';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { getTrimmedText } from './LearningContentUtils';
import { LearningContentType, type LearningItem } from './searchServiceTypes';

/** What a hit's card says below its name: who offers it, what it teaches, how long it takes, how many take it. */
export function LearningItemFacts({ item }: { item: LearningItem }) {
  const { providerImageUrl: uri, type, enrollments } = item;
  const skills = objectsIn(item.skills).flatMap(({ name }) => name || []);
  const duration = item.duration ?? 0;
  const isArtifact = type === LearningContentType.Artifact;

  return (
    <>
      {(!!uri || isArtifact) && (
        <View style={[styles.row, styles.origin]}>
          {!!uri && (
            <Picture testID="provider-image" source={{ uri }} resizeMode="contain" style={styles.logo} />
          )}
          {isArtifact && (
            <View testID="artifact-type" style={styles.typePlace}>
              <TagView
                icon={AppImages.artifactsvg}
                text={Utils.capitalizeFirstLetter(type)}
                ctrStyle={styles.type}
              />
            </View>
          )}
        </View>
      )}
      {!!skills[0] && <Skills first={skills[0]} others={skills.length - 1} />}
      <View style={[styles.row, styles.figures]}>
        {duration > 0 && (
          <Figure glyph={AppImages.timeSVG} text={TimeUtils.getDurationWithReadableSuffix(duration)} />
        )}
        {!!enrollments && <Figure glyph={AppImages.users} text={enrollments} />}
      </View>
    </>
  );
}

const WIDTH_PER_LETTER = 21;

/** The number stands in a text of its own, so that a long name can't push it out. */
function Skills({ first, others }: { first: string; others: number }) {
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.row, styles.skills]}>
      <AppText type={TextType.XSSEMIBOLD} numberOfLines={1} style={[styles.text, styles.skillName]}>
        {others > 0 ? getTrimmedText(first, width / WIDTH_PER_LETTER) : first}
      </AppText>
      {others > 0 && <AppText type={TextType.XSSEMIBOLD} style={styles.text}>{`+${others}`}</AppText>}
    </View>
  );
}

function Figure({ glyph, text }: { glyph: GlyphProps['name']; text: string | number }) {
  return (
    <View style={styles.row}>
      <Glyph name={glyph} size={18} color={Theme.COREGREY2} />
      <AppText type={TextType.SNORMAL} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  origin: { justifyContent: 'space-between' },
  logo: { width: 60, height: 25 },
  typePlace: { flexShrink: 1 },
  type: { ...chip, borderRadius: 4, backgroundColor: Theme.BETA_TAG },
  skills: {
    ...chip,
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: 4,
    backgroundColor: Theme.LIGHTBLUE1,
  },
  skillName: { flexShrink: 1 },
  figures: { marginTop: 'auto', flexWrap: 'wrap', columnGap: 16 },
  text: { color: Theme.COREGREY2 },
});
