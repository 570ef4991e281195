import { texts } from '@/language/texts';

type LoginText = Exclude<keyof ReturnType<typeof texts>['loginView'], 'alert'>;

/** A text of the language pack, or one that the client wants in every language as it is. */
export type Label = LoginText | { fixed: string };

export const textOfLabel = (label: Label) =>
  typeof label === 'string' ? texts().loginView[label] : label.fixed;
