import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  name?: string | null;
  /** The sign-in name, which tells two people of one name apart. */
  userName?: string | null;
}

export const PersonName = ({ name, userName }: Props) => (
  <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)} style={styles.name}>
    {name}
    {!!userName && (
      <AppText type={TextType.SNORMAL} trimSpaces={false} style={styles.userName}>
        {` (${userName})`}
      </AppText>
    )}
  </AppText>
);

const styles = AppStyleSheet.create({
  // Not `flex: 1`, which would have no height in a column.
  name: { flexGrow: 1, flexShrink: 1 },
  userName: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
