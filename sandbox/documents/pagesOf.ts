import { readFileSync } from 'node:fs';

import type { Activity } from '../records/activities';
import type { Attachment } from '../records/attachments';
import type { Records } from '../records/makeRecords';
import { sparePartsPage } from './sparePartsPage';

/** What one page says: numbered points, or a table. */
export interface Section {
  heading: string;
  points: string[];
  rows: string[][];
}

export interface Page {
  number: number;
  size: { width: number; height: number };
  title: string;
  moduleName: string;
  edition: string;
  /** A cover has none. */
  section?: Section;
}

const SLIDE = { width: 1280, height: 720 };
const SHEET = { width: 1000, height: 1414 };
const FOLD_OUT = { width: 1000, height: 5000 };
const MOST_POINTS_ON_A_SHEET = 6;
const SHORTEST_WITH_COVER = 3;

const editions: Record<string, string> = { fr: 'Édition française', 'in-hi': 'Hindi edition' };

/** Pages beyond what texts.md has for a document list spare parts. */
export function pagesOf({ modules, activities }: Records, activity: Activity): Page[] {
  const { moduleId, activityOrder, contentLanguage, volume, documentFileExtension } = activity;
  // The lettering has no Devanagari, so a Hindi edition shows the English pages.
  const written = activities.find(
    (each) =>
      each.moduleId === moduleId && each.activityOrder === activityOrder && each.contentLanguage === 'en',
  );
  const title = (contentLanguage === 'in-hi' && written ? written : activity).name;
  const moduleName = modules.find((module) => module.moduleId === moduleId)?.name ?? '';
  const edition = editions[contentLanguage] ?? 'For internal use';
  const sections = sectionsOf(title);
  const covers = Number(volume >= SHORTEST_WITH_COVER);

  return Array.from({ length: volume }, (_, index) => {
    const section = index < covers ? undefined : (sections[index - covers] ?? sparePartsPage(index));
    const sheet = section && section.points.length > MOST_POINTS_ON_A_SHEET ? FOLD_OUT : SHEET;
    const size = documentFileExtension === 'pptx' || documentFileExtension === 'xlsx' ? SLIDE : sheet;
    return { number: index + 1, size, title, moduleName, edition, section };
  });
}

/** An attached document is named like its text: "Openings_That_Work.pdf". One without a text has a cover. */
export function attachedPages({ name, pageCount = 0 }: Attachment): Page[] {
  const title = name.replace(/\.\w+$/, '').replaceAll('_', ' ');
  const sections = sectionsOf(title);
  return Array.from({ length: pageCount }, (_, index) => ({
    number: index + 1,
    size: SHEET,
    title,
    moduleName: '',
    edition: 'For internal use',
    section: sections[index] ?? (index ? sparePartsPage(index) : undefined),
  }));
}

/** In texts.md "#" begins a document, by its activity's name, and "##" a page. */
function sectionsOf(title: string): Section[] {
  const documents = readFileSync('sandbox/documents/texts.md', 'utf8').split(/^# /m);
  const pages = documents.find((text) => text.startsWith(`${title}\n`))?.split(/^## /m) ?? [];
  return pages.slice(1).map((page) => {
    const [heading = '', ...lines] = page.split('\n');
    return {
      heading,
      points: lines.filter((line) => line.startsWith('- ')).map((line) => line.slice(2)),
      rows: lines
        .filter((line) => /^\| [^-]/.test(line))
        .map((line) =>
          line
            .split('|')
            .slice(1, -1)
            .map((cell) => cell.trim()),
        ),
    };
  });
}
