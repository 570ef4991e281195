import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { MySkillsProgramCategories as Categories } from '@/models/codes/skillCodes';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  programCategoryName: string;
  /** White on the full colour, to stand on a picture. */
  fromAppHeader?: boolean;
}

/** A skill's programme category, in that category's colour. */
export function ProgramCategoryTag({ programCategoryName, fromAppHeader }: Props) {
  const [text, tint, full] = COLORS.get(programCategoryName) ?? USUAL_COLORS;
  return (
    <View style={[styles.tag, { backgroundColor: fromAppHeader ? full : tint }]}>
      <AppText type={TextType.XSBOLD} numberOfLines={1} style={{ color: fromAppHeader ? Theme.WHITE : text }}>
        {programCategoryName}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

type Colors = [text: string, tint: string, full: string];

const USUAL_COLORS: Colors = [
  Theme.SELF_COLOR,
  Theme.MYSKILLFUNCTIONALSKILLBG,
  Theme.MYSKILLFUNCTIONALSKILLBGALPHA1,
];

const COLORS = new Map<string, Colors>([
  [Categories.MINDSET, [Theme.PEER_COLOR, Theme.MYSKILLMINDSETBG, Theme.MYSKILLMINDSETBGALPHA1]],
  [
    Categories.LEADERSHIP_SKILLS,
    [Theme.MANAGER_COLOR, Theme.MYSKILLLEADERSHIPSKILLBG, Theme.MYSKILLLEADERSHIPSKILLBGALPHA1],
  ],
  [
    Categories.DIGITAL_TOOLS,
    [Theme.MYSKILLDIGITALTOOL, Theme.MYSKILLDIGITALTOOLSBG, Theme.MYSKILLDIGITALTOOLSBGALPHA1],
  ],
]);

const styles = AppStyleSheet.create({
  tag: {
    width: 120,
    maxWidth: '100%',
    minHeight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 3.17,
  },
});
