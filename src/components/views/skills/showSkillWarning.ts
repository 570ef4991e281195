import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';

export function showSkillWarning() {
  showNotice({ text: texts().common.alert.somethingWentWrong, color: 'WARNING', duration: 'short' });
}
