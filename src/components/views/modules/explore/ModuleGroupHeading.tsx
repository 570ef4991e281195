import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  headingText?: string;
  groupName?: string;
  /** The heading alone, as one bold line. */
  isPlain?: boolean;
}

/** "Modules under **Safety**". */
export function ModuleGroupHeading({ headingText, groupName, isPlain }: Props) {
  if (!headingText && !groupName) return null;
  return (
    <AppText
      role="heading"
      type={isPlain ? TextType.BOLD : TextType.NORMAL}
      numberOfLines={isPlain ? 1 : 2}
      style={styles.heading}
    >
      {headingText}
      {!isPlain && !!groupName && (
        <>
          {` ${texts().common.under} `}
          <AppText type={TextType.BOLD} style={styles.group}>
            {groupName}
          </AppText>
        </>
      )}
    </AppText>
  );
}

const color = CurrentTheme.Theme.TEXTCOLORFOUR;

const styles = AppStyleSheet.create({
  heading: { paddingHorizontal: 16, paddingTop: 16, color },
  group: { color },
});
