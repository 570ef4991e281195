import { company } from './company';
import { data } from './data';
import { leading } from './leading';
import { products } from './products';
import { repair } from './repair';
import { safety } from './safety';
import { selling } from './selling';
import { service } from './service';

/** What Acme, which sells and services water purifiers and heat pumps, offers its people: a file per skill. */
export function makeCatalogue() {
  const entries = [safety, service, data, company, selling, products, repair, leading]
    .flatMap((entriesOfSkill) => entriesOfSkill())
    .sort((a, b) => a.module.moduleId - b.module.moduleId);
  return {
    modules: entries.map(({ module }) => module),
    activities: entries.flatMap(({ activities }) => activities),
  };
}
