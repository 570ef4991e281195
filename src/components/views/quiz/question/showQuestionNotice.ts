import { showNotice } from '@/components/notice/showNotice';
import type { Notice } from '@/core/services';

const ABOVE_PAGE_BUTTON = 116;

/** A notice over a question's card, which leaves the button at its foot in sight. */
export const showQuestionNotice = (notice: Notice) => showNotice({ ...notice, clearance: ABOVE_PAGE_BUTTON });
