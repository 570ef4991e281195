import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale, linesInLargeFont } from '@/components/text/fontScale';
import { BACKDROP_COLOR, popUpStyles } from '@/components/views/home/popups/popUpStyles';
import { AppConfig } from '@/core/AppConfig';
import type { Navigator } from '@/core/navigateTo';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { PendingEvaluation } from '@/models/evaluation/myEvaluations';
import { Piece } from '@/navigation/Piece';
import { FontSizes } from '@/theme/fonts';

interface Props {
  ref: ModalRef;
  surveys: PendingEvaluation[];
  navigation: Navigator;
  /** The learner has put them off. */
  onClose: () => void;
  /** Before the page of the chosen one opens. */
  onTakeSurvey: () => void;
}

// A list has no height of its own: the box makes room for its title, its button and so many rows.
const FRAME_HEIGHT = 190;
const ROW_HEIGHT = 8.5 * FontSizes.NORMAL;
const MOST_ROWS = 4;

export function MandatorySurveyModal({ ref, surveys, navigation, onClose, onTakeSurvey }: Props) {
  const { mandatoryModuleTitle, remindMeLater } = texts().peopleEvaluation;
  const { firstName, lastName } = AppConfig.getAppUser() ?? {};
  const title = stringTemplateParser(mandatoryModuleTitle, { username: `${firstName} ${lastName}` });
  const height = (FRAME_HEIGHT + ROW_HEIGHT * Math.min(surveys.length, MOST_ROWS)) * Math.max(1, fontScale());

  return (
    <AppModal
      ref={ref}
      accessibilityLabel={title}
      backdropColor={BACKDROP_COLOR}
      style={[popUpStyles.largeBox, { height }]}
    >
      <AppText
        role="heading"
        type={TextType.MBOLD}
        numberOfLines={linesInLargeFont(3)}
        style={[popUpStyles.title, styles.title]}
      >
        {title}
      </AppText>
      <View style={CommonStyles.flex}>
        <Piece
          of="PendingStandaloneSurveyList"
          isFromModal
          standaloneSurveys={surveys}
          navigation={navigation}
          onPressTakeSurvey={onTakeSurvey}
        />
      </View>
      <View style={popUpStyles.footer}>
        <AppButton buttonNeutral title={remindMeLater} onPress={() => onClose()} />
      </View>
    </AppModal>
  );
}

const styles = AppStyleSheet.create({ title: { margin: 16, marginBottom: 4 } });
