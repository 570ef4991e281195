import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';

export const showFilterReset = () => showNotice({ text: texts().filter.filterResetText, duration: 'short' });
