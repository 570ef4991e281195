import type { CustomUsersList } from '@/components/people/UserSelectionParams';
import type { BatchToComplete } from '@/components/views/classroom/attendance/BatchApi';
import { AttendanceStatusBadge } from '@/components/views/classroom/sessions/AttendanceStatusBadge';
import { participationIn } from '@/models/batch/participationLog';
import { ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import type { FoundUser } from '@/models/people/UserSearchApi';

interface ParticipantsList extends CustomUsersList {
  moduleId: number;
  batchId: number;
  /** One of `ParticipantAttendanceStatus`; everybody for null. */
  selectedAttendanceStatus: number | null;
}

const attendanceOf = (participant: FoundUser & { participationLog?: string | null }, batchId: number) =>
  participationIn(batchId, participant.participationLog)?.attendance ?? ParticipantAttendanceStatus.UNMARKED;

/** The batch's people to look through: all with their attendance, or those of one attendance. */
export function participantsOf(
  { moduleId, batchId }: BatchToComplete,
  selectedAttendanceStatus: number | null,
): ParticipantsList {
  return {
    moduleId,
    batchId,
    selectedAttendanceStatus,
    apiUrl: 'api/module/getBatchParticipants',
    apiParams: {
      participantMode: 1,
      isInviteSection: false,
      fetchOnlyActiveUsers: true,
      fetchAllUsers: false,
      excludeSelectedUsers: true,
      fetchUserWithValidEmailIds: false,
      includeSkillScore: true,
      fromTimePeriod: null,
      toTimePeriod: null,
      restrictToMyUsers: false,
      moduleId,
      batchId,
    },
    ...(selectedAttendanceStatus === null
      ? {
          extraInfoRenderer: (participant) => (
            <AttendanceStatusBadge attendanceStatus={attendanceOf(participant, batchId)} />
          ),
        }
      : {
          filterUsersList: (participants) =>
            participants.filter(
              (participant) => attendanceOf(participant, batchId) === selectedAttendanceStatus,
            ),
        }),
    disableUserOnPress: true,
    hideSecondaryInfo: true,
  };
}
