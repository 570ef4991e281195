/** In a classroom. Beware: a live module's attendance is numbered otherwise. */
export const ParticipantAttendanceStatus = { PRESENT: 0, ABSENT: 1, UNMARKED: 2 } as const;

export const FilterEnrolledStatus = { ALL: 1, ENROLLED: 2, OPEN_TO_ENROL: 3 } as const;
