import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import type { CoachingModuleInfo } from '@/models/people/coachingRecords';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { PickedModule } from '../modules/pickedModules';

interface Props {
  coachingSets: CoachingModuleInfo[];
  addedModules: PickedModule[];
  setAddedModules: (modules: PickedModule[]) => void;
  navigation: Navigator;
}

/** The way to the modules that the reportee is to take: the organisation's suggestions and the coach's own. */
export function ModuleLinks({ coachingSets, addedModules, setAddedModules, navigation }: Props) {
  const words = texts().coach.creation;
  const isNewSearchEnabled = !!ApplicationConfiguration.isPazijexSearchEnabled;

  const viewSets = () =>
    navigateTo(navigation, 'ViewOrAddSelectedModulesView', {
      modules: coachingSets,
      headerTitle: words.viewPrimaryCoaching,
    });

  const addModules = () =>
    navigateTo(navigation, 'moduleSelectionScreen', {
      isNewSearchEnabled,
      canShowSortIcon: isNewSearchEnabled,
      filterUnsortedOptions: isNewSearchEnabled ? ['published_on'] : [],
      modulesList: addedModules,
      setModulesList: setAddedModules,
    });

  const reviewModules = () =>
    navigateTo(navigation, 'ViewOrAddSelectedModulesView', {
      modules: addedModules,
      canAdd: true,
      canEdit: true,
      headerTitle: words.addModule,
      isNewSearchEnabled,
      setModules: setAddedModules,
    });

  return (
    <View style={styles.links}>
      {coachingSets.length > 0 && (
        <Link text={`${words.viewCoachingSet} (${coachingSets.length})`} onPress={viewSets} />
      )}
      {addedModules.length === 0 ? (
        <Link text={words.addModules} onPress={addModules} />
      ) : (
        <Link text={`${words.viewOrAddModule} (${addedModules.length})`} onPress={reviewModules} />
      )}
    </View>
  );
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <AppTouchable touchableNeutral role="link" style={styles.link} onPress={onPress}>
    <AppText type={TextType.SEMIBOLD} style={styles.text}>
      {text}
    </AppText>
  </AppTouchable>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  // Close to the field above, which they belong to.
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, marginTop: -20, marginBottom: -12 },
  link: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  text: { textDecorationLine: 'underline', color: brandOn(Theme.BACKGROUNDCOLOR) },
});
