import { showNotice } from '@/components/notice/showNotice';
import type { Notice } from '@/core/services';

/** By then the sheet has left the place where a notice shows. */
export const NOTICE_DELAY_MS = 500;

/** It shows even if its caller is gone meanwhile: owners remove a panel as soon as it reports. */
export const showNoticeSoon = (notice: Notice) => void setTimeout(() => showNotice(notice), NOTICE_DELAY_MS);
