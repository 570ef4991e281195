/** Written by scripts/art/sounds.mjs. */
export const soundFiles = {
  click: require('../../assets/sounds/start_click.wav') as number,
  right: require('../../assets/sounds/correct_answer.wav') as number,
  wrong: require('../../assets/sounds/tap_wrong.wav') as number,
  fanfare: require('../../assets/sounds/happy_fanfare.wav') as number,
  fail: require('../../assets/sounds/soft_fail.wav') as number,
  beep: require('../../assets/sounds/countdown_beep.wav') as number,
};

export type SoundName = keyof typeof soundFiles;
