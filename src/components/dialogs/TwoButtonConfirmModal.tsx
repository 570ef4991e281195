import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppModal } from './AppModal';
import { ChoiceButtons } from './ChoiceButtons';
import type { ModalRef } from './ModalBox';

interface TwoButtonConfirmModalProps {
  ref: ModalRef;
  modalContainerStyle?: StyleProp<ViewStyle>;
  title: string;
  description: string;
  positiveButtonTitle: string;
  negativeButtonTitle: string;
  positiveOnPress: () => void;
  negativeOnPress: () => void;
}

/** A question that must be answered. It never closes itself: close it in both handlers. */
export function TwoButtonConfirmModal(props: TwoButtonConfirmModalProps) {
  const { ref, modalContainerStyle, title, description } = props;
  return (
    <AppModal
      ref={ref}
      style={[styles.box, modalContainerStyle]}
      backdropColor={Theme.BLACK}
      accessibilityLabel={title}
    >
      <AppText role="heading" type={TextType.MNORMAL} style={styles.title}>
        {title}
      </AppText>
      <View style={styles.rule} />
      <ScrollView contentContainerStyle={styles.body} bounces={false}>
        <AppText style={styles.description}>{description}</AppText>
      </ScrollView>
      <View style={styles.foot}>
        <ChoiceButtons
          textType={TextType.MSEMIBOLD}
          negative={{ title: props.negativeButtonTitle, onPress: () => props.negativeOnPress() }}
          positive={{ title: props.positiveButtonTitle, onPress: () => props.positiveOnPress() }}
        />
      </View>
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  box: { minHeight: 200, maxWidth: 400, borderRadius: 6 },
  title: { padding: 16, textAlign: 'center', color: Theme.BLACK },
  rule: { height: 1, marginHorizontal: 16, backgroundColor: Theme.GREY },
  body: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 16 },
  description: { textAlign: 'center', color: Theme.TEXTCOLOR },
  foot: { paddingHorizontal: 16, paddingBottom: 16, paddingTop: 4 },
});
