import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  headingText?: string;
  groupName?: string;
  /** The heading alone, in one line. */
  isPlain?: boolean;
}

/** "Modules under **Safety**", or a heading alone, in bold. */
export function ModuleGroupHeading({ headingText, groupName, isPlain }: Props) {
  if (!headingText && !groupName) return null;
  const hasGroup = !isPlain && !!groupName;
  return (
    <AppText
      role="heading"
      type={hasGroup ? TextType.NORMAL : TextType.BOLD}
      numberOfLines={isPlain ? 1 : 2}
      style={styles.heading}
    >
      {headingText}
      {hasGroup && (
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
