import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { REFUSED_CONTRAST } from '@/theme/contrast';

/** In place of the sizes and weights of the web's own rule, which would refuse every quiet text. */
const expected = { expected: REFUSED_CONTRAST };
const measure = {
  contrastRatio: { normal: expected, large: expected },
  ignoreLength: true,
  ignorePseudo: true,
  shadowOutlineEmMax: 0.1,
  textStrokeEmMin: 0.03,
};

interface Measured {
  fgColor?: string;
  bgColor?: string;
  contrastRatio?: number;
}

/** Words that vanish on what lies beneath them. Disabled controls and texts over pictures are left out. */
export async function checkContrast(page: Page) {
  const options = {
    runOnly: ['color-contrast'],
    checks: { 'color-contrast': { options: measure } },
    iframes: false,
  };
  const { violations, incomplete } = await new AxeBuilder({ page })
    .setLegacyMode()
    // Its own writing is unseen: the boxes beneath it show the code.
    .exclude('[autocomplete="one-time-code"]')
    .options(options)
    .analyze();

  return [...violations, ...incomplete]
    .flatMap(({ nodes }) => nodes)
    .flatMap(({ html, any: [check] }) => {
      const { fgColor, bgColor, contrastRatio = Infinity } = (check?.data ?? {}) as Measured;
      // Of the same colour on itself, axe-core isn't sure.
      if (!fgColor || !bgColor || contrastRatio >= REFUSED_CONTRAST) return [];
      return `Vanishes, ${fgColor} on ${bgColor}: ${html.replace(/<[^>]*>/g, '').slice(0, 80)}`;
    });
}
