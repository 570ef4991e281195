import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { ChatPartner } from '../LiveClassParts';

export function LiveClassChatUserRow({ partner, onPress }: { partner: ChatPartner; onPress: () => void }) {
  return (
    <AppTouchable style={styles.row} onPress={onPress}>
      <Picture source={AppImages.profileImageThumbnail} style={styles.picture} />
      <AppText numberOfLines={1} style={styles.name}>
        {partner.displayName}
      </AppText>
    </AppTouchable>
  );
}

const PICTURE_SIZE = 42;

const styles = AppStyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: CurrentTheme.Theme.BORDER2,
  },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: PICTURE_SIZE / 2 },
  name: { flex: 1 },
});
