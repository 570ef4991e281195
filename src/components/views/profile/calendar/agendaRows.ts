import { type DayEntry, type DayMap, daysFrom } from './calendarDays';

/** A module, or nothing on the day that the learner has asked for. */
export interface AgendaRow {
  day: string;
  /** The day stands beside its first row only. */
  isFirst: boolean;
  entry?: DayEntry;
}

/** All that begins on the chosen day or later. */
export function agendaRows(modules: DayMap, chosenDay: string): AgendaRow[] {
  const rows = daysFrom(modules, chosenDay).flatMap((day) =>
    (modules[day] ?? []).map((entry, index) => ({ day, isFirst: index === 0, entry })),
  );
  return rows[0]?.day === chosenDay ? rows : [{ day: chosenDay, isFirst: true }, ...rows];
}
