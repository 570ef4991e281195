import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

const MOST_LETTERS = 20;

export function profileTitle(name: string | undefined) {
  const { leaderBoard, profile } = texts();
  if (!name) return profile.PIIDataPdf.userProfileLabel;
  const userFullName = name.length > MOST_LETTERS ? `${name.slice(0, MOST_LETTERS + 1)}...` : name;
  return stringTemplateParser(leaderBoard.profileOfUser, { userFullName });
}
