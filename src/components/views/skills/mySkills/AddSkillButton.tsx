import { useRef, useState } from 'react';

import { FloatingButton } from '@/components/buttons/FloatingButton';
import { InfoPopup, type InfoPopupHandle } from '@/components/dialogs/InfoPopup';
import { useFetch } from '@/components/lists/useFetch';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { showSkillWarning } from '@/components/views/skills/showSkillWarning';
import { SkillService } from '@/components/views/skills/SkillService';
import { ifInFront, navigateTo, type ScreenNavigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import type { ExplorableSkillJson } from '@/models/skill/ExplorableSkill';
import type { SkillPicks } from '@/models/skill/SkillPicks';
import { brandOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    MySkillAddListView:
      | {
          /** The skills of the scored categories, those that the learner holds among them. */
          response?: ExplorableSkillJson[];
          /** For the second step, which shows only these. */
          selectedSkills?: SkillPicks;
        }
      | undefined;
  }
}

interface Props {
  navigation: ScreenNavigator;
  /** It asks what can be added while the list still loads. */
  isShown: boolean;
}

/** Leads to the skills that the learner can add, or says that there are none. */
export function AddSkillButton({ navigation, isShown }: Props) {
  const first = useFetch(SkillService.getExplorableSkills);
  const askedAgain = useRef<ExplorableSkillJson[]>(undefined);
  const [isAsking, setAsking] = useState(false);
  const noneLeft = useRef<InfoPopupHandle>(null);
  const { mySkills } = texts();

  async function add() {
    if (isAsking) return;
    setAsking(true);
    try {
      const response = first.data ?? (askedAgain.current ??= await SkillService.getExplorableSkills());
      if (!navigation.isFocused()) return;
      if (response.some(canBeAdded)) navigateTo(ifInFront(navigation), 'MySkillAddListView', { response });
      else noneLeft.current?.openPopup();
    } catch {
      showSkillWarning();
    } finally {
      setAsking(false);
    }
  }

  if (!isShown) return null;
  return (
    <>
      <FloatingButton label={mySkills.addNewSkill} onPress={() => void add()}>
        {isAsking ? (
          <AppLoader size="small" color={whiteIfVisibleOn(Theme.PRIMARYCOLOR)} style={styles.spinner} />
        ) : undefined}
      </FloatingButton>
      <InfoPopup
        ref={noneLeft}
        renderCloseButton
        textHeading={mySkills.addNewSkill}
        svg={IllustrationNames.emptyExplorableSkillView}
        textTitle1={mySkills.noSkillAvailable}
        buttonTitle={mySkills.viewEnrolledSkills}
        buttonContainerStyle={styles.outlined}
        buttonTextStyle={styles.outlinedText}
      />
    </>
  );
}

const canBeAdded = ({ isEnrolled, programCategoryId }: ExplorableSkillJson) =>
  !isEnrolled && programCategoryId !== 0;

const { Theme } = CurrentTheme;
const brand = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  spinner: { backgroundColor: Theme.TRANSPARENT },
  outlined: {
    alignSelf: 'center',
    marginTop: 8,
    borderWidth: 1,
    borderRadius: 21,
    borderColor: brand,
    backgroundColor: Theme.TRANSPARENT,
  },
  outlinedText: { color: brand },
});
