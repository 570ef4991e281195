/*
 * Shows the date inputs in each mode, and a bare week grid, with working state behind them. Some
 * of that state is shared: the issue date is the earliest that "Valid until" accepts, and the
 * expiry date is also what the week marks, so a tap in the week changes that input too.
 */
import { useState } from 'react';

import { Specimen } from '@/components/gallery/Specimen';
import { moment } from '@/core/base/dates';

import { CalendarGrid } from './CalendarGrid';
import { type DateRange, weekOf } from './calendarRules';
import { DateInput } from './DateInput';

/**
 * Counts in steps of 24 hours and keeps the time of day, unless the clocks change in between.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000);

export function DatesGallery() {
  const [issued, setIssued] = useState(() => daysAgo(16));
  // Starts empty, so the input shows its placeholder and the week falls back to today.
  const [expires, setExpires] = useState<Date>();
  const [month, setMonth] = useState(() => daysAgo(200));
  const [period, setPeriod] = useState<DateRange>(() => ({ from: daysAgo(18), to: daysAgo(7) }));
  const [leave, setLeave] = useState<DateRange>();

  // Months count from zero, so `new Date(2019, 3)` is 1 April 2019. `day()` counts from Sunday as
  // 0, which puts the dots under Monday, Wednesday and Friday.
  return (
    <>
      <Specimen title="A date">
        <DateInput label="Issued on" value={issued} maxDate={new Date()} onChange={setIssued} />
        <DateInput label="Valid until" value={expires} minDate={issued} onChange={setExpires} />
      </Specimen>
      <Specimen title="A month">
        <DateInput
          mode="month"
          label="From month"
          format="MMMM' YY"
          value={month}
          minDate={new Date(2019, 3)}
          maxDate={new Date()}
          onChange={setMonth}
        />
      </Specimen>
      <Specimen title="A range">
        <DateInput mode="range" label="Period" value={period} onChange={setPeriod} />
        <DateInput
          mode="range"
          label="Gültigkeitszeitraum der Arbeitsschutzunterweisungsbescheinigung"
          placeholder="Bitte wählen Sie den ersten und den letzten Gültigkeitstag"
          value={leave}
          onChange={setLeave}
        />
      </Specimen>
      <Specimen title="One week, with dots">
        <CalendarGrid
          page={weekOf(moment())}
          unit="day"
          selection={{ from: expires ?? new Date() }}
          bounds={{}}
          hasDot={(date) => date.day() % 2 === 1}
          onPress={(date) => setExpires(date.toDate())}
        />
      </Specimen>
    </>
  );
}
