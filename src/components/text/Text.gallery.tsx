import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppText, TextType } from './AppText';
import { AppTextInput } from './AppTextInput';
import { GradientText } from './GradientText';
import { TextArea } from './TextArea';

const SIZES = ['XXXL', 'XXL', 'XL', 'L', 'M', '', 'S', 'XS', 'XXS', 'XXXS'] as const;
const WEIGHTS = ['THIN', 'NORMAL', 'MEDIUM', 'SEMIBOLD', 'BOLD'] as const;

export function TextGallery() {
  return (
    <>
      <Specimen title="Ten sizes: thin, normal, medium, semibold, bold">
        <View>
          {SIZES.map((size) => (
            <View key={size} style={styles.sizeRow}>
              <AppText type={TextType.SNORMAL} style={styles.sizeName}>
                {size || 'Body'}
              </AppText>
              {WEIGHTS.map((weight) => (
                <AppText key={weight} type={TextType[`${size}${weight}`]} style={CommonStyles.flex}>
                  Ag
                </AppText>
              ))}
            </View>
          ))}
        </View>
      </Specimen>

      <Specimen title="Paragraphs">
        <AppText>
          A module is a sequence of activities. Finish the mandatory ones to earn its certificate.
        </AppText>
        <AppText style={CommonStyles.successColor}>
          You scored <AppText type={TextType.BOLD}>92 %</AppText> in this quiz.
        </AppText>
        <AppText uppercase oddSize type={TextType.SBOLD}>
          Upper case, odd size
        </AppText>
        <AppText numberOfLines={1}>
          Arbeitssicherheitsunterweisung für neue Mitarbeiterinnen und Mitarbeiter im Außendienst
        </AppText>
        <AppText>تتكون الوحدة من سلسلة من الأنشطة.</AppText>
      </Specimen>

      <Specimen title="Links">
        <AppText linkify>
          {'see https://a.example now\nwww.b.example is copied, javascript:alert(1) is no link'}
        </AppText>
      </Specimen>

      <Specimen title="A figure in the edition's gradient">
        <View style={CommonStyles.flexRow}>
          <GradientText type={TextType.XXXLBOLD}>1280.5</GradientText>
        </View>
      </Specimen>

      <Specimen title="An input in a box of the caller's, and a text area">
        <AppTextInput aria-label="Name" defaultValue="Asha Rao" style={styles.input} />
        <TextArea aria-label="Comment" placeholder="Write a comment" style={styles.tall} />
      </Specimen>
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  sizeRow: { flexDirection: 'row', alignItems: 'baseline', paddingVertical: 2 },
  sizeName: { width: 56, color: Theme.NEUTRALCOLOR },
  input: { padding: 12, borderRadius: 4, backgroundColor: Theme.INPUT_BOX_BACKGROUND },
  tall: { height: 72 },
});
