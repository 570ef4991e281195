import { HeaderBackButton, HeaderToneContext } from '@/navigation/headers/HeaderButton';

/** The way back from a page that begins with a picture. */
export function PictureBackButton({ onPress }: { onPress: () => void }) {
  return (
    <HeaderToneContext value="clear">
      <HeaderBackButton onPress={onPress} />
    </HeaderToneContext>
  );
}
