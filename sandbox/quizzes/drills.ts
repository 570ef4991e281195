/*
 * Computes practice questions from their index alone, so the same index gives the same question
 * again. Both kinds take their three options from one helper.
 */
import type { Question } from './Question';

/** Three rising values a step apart, with the right one at a place that changes from question to question. */
function optionsAround(index: number, right: number, step: number, unit: (value: number) => string) {
  // Index 1 with right 160 and step 30 gives 130, 160, 190 and the right answer 2, counted from 1.
  const place = index % 3;
  return {
    options: [0, 1, 2].map((option) => ({ text: unit(right + (option - place) * step) })),
    rightAnswers: [place + 1],
  };
}

/** No two of the first 200 are alike. */
export function cartridgeQuestion(index: number): Question {
  const daily = 10 + 5 * (index % 8);
  // Amounts repeat after 8 questions and days after 25; with no common factor, the pair repeats
  // only after 200.
  const days = 90 + 10 * ((index * 7) % 25);
  const litres = (daily * days).toLocaleString('en');
  return {
    section: 'Cartridge life',
    text: `A cartridge is good for ${litres} litres. The household draws ${daily} litres a day. When is it due?`,
    ...optionsAround(index, days, 30, (value) => `After ${value} days`),
    explanation: { text: `${litres} litres at ${daily} a day last ${days} days.` },
  };
}

const TAPS = ['kitchen tap', 'pump outlet', 'pre-filter', 'mains inlet', 'tank inlet'];

export function gaugeQuestion(index: number): Question {
  // Runs from 15 to 45, so even an option two steps away stays between 0.5 and 5.5 bar.
  const gauge = 15 + 5 * ((index * 4) % 7);
  const inBar = (tenths: number) => `${(tenths / 10).toFixed(1)} bar`;
  return {
    section: `Round ${Math.floor(index / 25) + 1}`,
    text: `Visit ${index + 1}: what is the pressure at the ${TAPS[index % TAPS.length]}?`,
    gauge,
    ...optionsAround(index, gauge, 5, inBar),
    explanation: { text: `Each short mark is half a bar, so the needle stands at ${inBar(gauge)}.` },
  };
}
