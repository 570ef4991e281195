/*
 * Finds a quiz's questions by name, either computed by a drill or read from one Markdown file. The
 * file is parsed at the first request for a written quiz and kept for the life of the process, so
 * callers share the same question objects.
 */
import { readFileSync } from 'node:fs';

import type { Activity } from '../records/activities';
import { cartridgeQuestion, gaugeQuestion } from './drills';
import type { Illustrated, Question } from './Question';

const drills: Record<string, (index: number) => Question> = {
  'Cartridge Life Marathon': cartridgeQuestion,
  'A Hundred Gauges': gaugeQuestion,
};

let written: Map<string, Question[]> | undefined;

/** Found by the quiz's name. A quiz of the quiz service has one name, and "(fr)" after it for its French. */
export function questionsOf({ name, volume }: Pick<Activity, 'name' | 'volume'>, language = 'en') {
  const drill = drills[name];
  if (drill) return Array.from({ length: volume }, (_, index) => drill(index));
  written ??= readQuestions();
  // An unknown name gives an empty list, and questions beyond the volume are cut off.
  return (written.get(language === 'en' ? name : `${name} (${language})`) ?? []).slice(0, volume);
}

function readQuestions() {
  const byQuiz = new Map<string, Question[]>();
  let questions: Question[] = [];
  let section = '';
  for (const line of readFileSync('sandbox/quizzes/questions.md', 'utf8').split('\n')) {
    const [, mark, text = ''] = /^(##?|[?+=!]) (.+)/.exec(line) ?? [];
    const last = questions.at(-1);
    if (mark === '#') {
      questions = [];
      // Names parted by " | " share one array, which the following lines fill.
      for (const name of text.split(' | ')) byQuiz.set(name, questions);
    } else if (mark === '##') section = text;
    else if (mark === '?') questions.push({ ...illustrated(text), section, options: [], rightAnswers: [] });
    else if (mark === '!' && last) last.explanation = illustrated(text);
    else if (mark && last) {
      last.options.push(illustrated(text));
      // Comes after the push, so the new length is the option's number, counted from 1.
      if (mark === '+') last.rightAnswers.push(last.options.length);
    }
  }
  return byQuiz;
}

function illustrated(line: string): Illustrated {
  // "Read the dial [35]" becomes the text "Read the dial" with gauge 35.
  const [, text, gauge] = /^(.+) \[(\d+)\]$/.exec(line) ?? [];
  return text ? { text, gauge: Number(gauge) } : { text: line };
}
