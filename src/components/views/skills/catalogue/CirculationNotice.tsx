import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** One client has it said above the skills that they are for internal use. */
export function CirculationNotice() {
  const client = buildSettings.SKILL_DISCLAIMER_DB_POINTER;
  if (!client || !AppConfig.checkDBPointer(client)) return null;
  return (
    <AppText type={TextType.SNORMAL} style={styles.text}>
      {texts().common.alert.prohibitedMessage}
    </AppText>
  );
}

const styles = AppStyleSheet.create({
  text: { paddingHorizontal: 16, paddingVertical: 8, color: CurrentTheme.Theme.NEUTRALCOLOR },
});
