import { StyleSheet, View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppText, TextType } from '@/components/text/AppText';
import { LearnerModule } from '@/models/module/LearnerModule';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The picture of the module's kind or of its partner; else the organisation's term for the kind. */
export function TypeLabel({ module }: { module: LearnerModule }) {
  const address = module.moduleTypeImageUrl;
  const name = LearnerModule.getModuleTypeText(module);
  if (address && (!module.isSelfPaced() || /^https?:\/\//.test(address)))
    return (
      <Picture
        source={{ uri: address }}
        resizeMode="contain"
        accessibilityLabel={name}
        style={styles.picture}
      />
    );
  if (module.isMOOCModule()) return <View style={styles.picture} />;
  return (
    <AppText type={TextType.SSEMIBOLD} style={styles.term}>
      {name}
    </AppText>
  );
}

const styles = StyleSheet.create({
  picture: { width: 80, height: 22 },
  term: { flexShrink: 1, color: CurrentTheme.Theme.NEUTRALCOLOR },
});
