import { Module } from '@/models/module/Module';

import { batchOffersOf } from './batchOffers';

const [SELF, PUSHED] = [2, 1];
const PRESENT = 0;

interface Situation {
  enrollmentType: number;
  batchStatus?: number;
  attendance?: number;
  isOpen?: boolean;
}

test.each<[string, Situation, boolean[]]>([
  ['her own choice', { enrollmentType: SELF }, [true, true]],
  ['placed by the organisation', { enrollmentType: PUSHED }, [false, false]],
  ['placed, and the batch is over without her', { enrollmentType: PUSHED, batchStatus: 3 }, [false, true]],
  ['she has been there', { enrollmentType: SELF, attendance: PRESENT }, [false, false]],
  ['her own choice, in an organisation that chooses', { enrollmentType: SELF, isOpen: false }, [true, false]],
])('%s: leaving and changing the batch', (_, situation, expected) => {
  const { enrollmentType, batchStatus = 2, attendance = 2, isOpen = true } = situation;
  const module = new Module({
    batchInfo: { batchId: 5, batchStatus },
    audienceMeta: JSON.stringify({ batchId: 5, enrollmentType }),
    participationLog: JSON.stringify({ batchId: 5, attendance }),
    discoverabilityData: { isSelfEnrollmentAllowed: isOpen },
  });
  const { canUnEnroll, canChangeBatch } = batchOffersOf(module);
  expect([canUnEnroll, canChangeBatch]).toEqual(expected);
});
