import { View } from 'react-native';

import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { PickedModuleGrid } from './PickedModuleGrid';
import type { PickedModule } from './pickedModules';

interface Props {
  ref: ModalRef;
  selectedModules: readonly PickedModule[];
  navigation: Navigator;
  onPressSelectTag: (module: PickedModule) => void;
}

/** What has been chosen so far, with a way out of the choice on each. */
export function SelectedModulesPreviewModal({ ref, selectedModules, navigation, onPressSelectTag }: Props) {
  const title = texts().common.preview;
  return (
    <ModalBox
      ref={ref}
      backButtonClose={false}
      backdropPressToClose={false}
      backdropColor={Theme.BLACK}
      accessibilityLabel={title}
      style={styles.box}
    >
      <View style={styles.header}>
        <AppText role="heading" type={TextType.MBOLD} style={CommonStyles.flex}>
          {title}
        </AppText>
        <CloseButton onPress={() => ref.current?.close()} />
      </View>
      <View style={CommonStyles.flex}>
        <PickedModuleGrid modules={selectedModules} navigation={navigation} onRemove={onPressSelectTag} />
      </View>
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { width: '98%', height: '90%', borderRadius: 8, backgroundColor: Theme.BACKGROUNDCOLOR },
  header: { flexDirection: 'row', alignItems: 'center', paddingStart: 16, paddingEnd: 4, paddingVertical: 4 },
});
