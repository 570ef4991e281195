import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

export const reportStyles = AppStyleSheet.create({
  card: { borderWidth: 1, borderRadius: 8, borderColor: Theme.BORDER2, backgroundColor: Theme.WHITE },
  heading: { color: Theme.BLACK2 },
  centred: { textAlign: 'center' },
  muted: { color: visibleAnywhere(Theme.GREY3) },
  lineAbove: { borderTopWidth: 1, borderColor: Theme.BORDER6 },
});
