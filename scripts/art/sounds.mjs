// Writes assets/sounds: one soft mallet instrument, all its notes from C major.
import { Buffer } from 'node:buffer';
import { mkdirSync, writeFileSync } from 'node:fs';
import { URL } from 'node:url';

const FOLDER = new URL('../../assets/sounds/', import.meta.url);
const RATE = 22050;
const ATTACK = 0.006;
const RELEASE = 0.04;

// prettier-ignore
const PITCHES = { A3: 220, C4: 261.63, E4: 329.63, G4: 392, A4: 440, C5: 523.25, E5: 659.25, G5: 783.99, A5: 880, C6: 1046.5 };

/** Multiple of the pitch, and loudness. The higher ones die first, and carry low notes over a phone's speaker. */
const PARTIALS = [
  [1, 1],
  [2, 0.3],
  [4, 0.08],
];

/** A note is its pitch, its start, and the time in which it falls to a third; all times in seconds. */
// prettier-ignore
const SOUNDS = {
  start_click: { length: 0.14, peak: 0.25, notes: [['G5', 0, 0.025]] },
  correct_answer: { length: 0.65, peak: 0.35, notes: [['G5', 0, 0.09], ['C6', 0.1, 0.14]] },
  tap_wrong: { length: 0.55, peak: 0.35, notes: [['E4', 0, 0.07], ['C4', 0.12, 0.11]] },
  countdown_beep: { length: 0.7, peak: 0.35, notes: [['A5', 0, 0.06], ['A5', 0.22, 0.12]] },
  soft_fail: { length: 0.95, peak: 0.33, notes: [['A4', 0, 0.11], ['G4', 0.17, 0.11], ['E4', 0.34, 0.16], ['A3', 0.34, 0.16]] },
  happy_fanfare: {
    length: 1.7,
    peak: 0.45,
    notes: [['C5', 0, 0.11], ['E5', 0.12, 0.11], ['G5', 0.24, 0.11], ['C6', 0.42, 0.32], ['E5', 0.42, 0.32], ['G4', 0.42, 0.32]],
  },
};

const sum = (values) => values.reduce((total, value) => total + value, 0);

function strike([pitch, start, decay], time) {
  const age = time - start;
  if (age < 0) return 0;
  const partials = PARTIALS.map(
    ([multiple, loudness]) =>
      loudness *
      Math.exp((-age * Math.sqrt(multiple)) / decay) *
      Math.sin(2 * Math.PI * PITCHES[pitch] * multiple * age),
  );
  return Math.min(1, age / ATTACK) * sum(partials);
}

function samplesOf({ length, peak, notes }) {
  const samples = Array.from({ length: Math.round(length * RATE) }, (_, index) => {
    const time = index / RATE;
    return sum(notes.map((note) => strike(note, time))) * Math.min(1, (length - time) / RELEASE);
  });
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  return samples.map((sample) => (sample * peak) / loudest);
}

/** Mono, 16 bits. */
function wavOf(samples) {
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((sample, index) => file.writeInt16LE(Math.round(sample * 32767), 44 + index * 2));
  return file;
}

mkdirSync(FOLDER, { recursive: true });
for (const [name, sound] of Object.entries(SOUNDS)) {
  writeFileSync(new URL(`${name}.wav`, FOLDER), wavOf(samplesOf(sound)));
}
