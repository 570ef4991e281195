interface TermsRun {
  text: string;
  /** It held a placeholder, and shows in bold. */
  isFilled: boolean;
}

const PLACEHOLDER = /%([^%]+)%/g;

/** The user's record holds these too. */
const SECRETS = ['password', 'refreshToken', 'intermediateToken'];

/** The terms with every %name% replaced by that field of the user; neighbouring words of one kind are joined. */
export function fillTerms(terms: string, fields: Record<string, unknown>): TermsRun[] {
  function textOf(name: string) {
    const value = SECRETS.includes(name) ? undefined : fields[name];
    return ['string', 'number'].includes(typeof value) && value !== '' ? String(value) : ' ';
  }

  const runs: TermsRun[] = [];
  for (const word of terms ? terms.split(' ') : []) {
    const isFilled = word.search(PLACEHOLDER) >= 0;
    const text = `${word.replace(PLACEHOLDER, (_, name: string) => textOf(name))} `;
    const last = runs.at(-1);
    if (last?.isFilled === isFilled) last.text += text;
    else runs.push({ text, isFilled });
  }
  return runs;
}
