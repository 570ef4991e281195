import { DateUtils } from '@/core/base/DateUtils';

export const getTimestampForFileExport = () => DateUtils.formatDateInEnglish(Date.now(), 'MM-DD-YYYY-HH:mm');
