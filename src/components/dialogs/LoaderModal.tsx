import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ModalBox } from './ModalBox';

interface Props {
  isVisible: boolean;
  loadingText: string;
}

/** Keeps the screen from being touched while something is saved or deleted. */
export function LoaderModal({ isVisible, loadingText }: Props) {
  return (
    <ModalBox
      isOpen={isVisible}
      accessibilityLabel={loadingText}
      backButtonClose={false}
      backdropPressToClose={false}
      style={styles.box}
    >
      <AppLoader text={loadingText} style={styles.loader} />
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  box: { minHeight: 100, padding: 16 },
  loader: { backgroundColor: CurrentTheme.Theme.TRANSPARENT },
});
