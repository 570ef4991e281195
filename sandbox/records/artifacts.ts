/*
 * Turns a compact table of rows into full artifact records. A row's place in the table gives its
 * number, and from that come its id, cover, publishing date and view count, so nothing is random.
 * Its kind then decides which length and media fields are added. Sources and skills are written as
 * short keys in the table and replaced by their names in the record.
 */
import { acmeSite } from '../edition';
import { OWN_ADDRESS } from '../server/ownAddress';
import { coverUrl, elsewhere } from './addresses';
import { inDays } from './dates';
import { skills } from './skills';

/** Outside content that is offered beside the modules. It has field names of its own. */
export interface Artifact {
  /** Journeys and search tell an artifact from a module by its id, which is a text. */
  id: string;
  /**
   * Decides which of the optional fields below are filled.
   */
  type: 'article' | 'video' | 'podcast';
  title: string;
  summary: string;
  source: string;
  sourceImageUrl: string;
  /** Where it was published; of a podcast, its sound. */
  url: string;
  image_url: string;
  published_date: string;
  /**
   * Names of skills, not the keys that the rows use.
   */
  skills: string[];
  viewCount: number;
  /** In seconds, of a video or a podcast. */
  duration?: number;
  /**
   * Set for articles and podcasts; a video has only its duration.
   */
  estimatedDurationInSecs?: number;
  /**
   * Of a video only, numbered by its row: the second row has "practice-02".
   */
  video_id?: string;
  /** A podcast's artwork, and its source once more. */
  moduleImageUrl?: string;
  sourceDisplayName?: string;
  /** An article's HTML, in place of its text in artifacts/articles.md. */
  content_raw?: string;
}

/**
 * The keys also name the image files of the sources, so a renamed key needs a renamed image.
 */
const sources = { journal: 'The Field Journal', water: 'Water Institute', safety: 'Safety Council' };

/**
 * The last two texts are the title and the summary. The key types let the compiler reject an
 * unknown source or skill.
 */
type Row = [Artifact['type'], seconds: number, keyof typeof sources, (keyof typeof skills)[], string, string];

/** From "artifact-1" on. A podcast's length is its publisher's estimate: the sound lasts 95 s. */
// prettier-ignore
const rows: Row[] = [
  ['article', 300, 'journal', ['service'], 'Why Customers Remember the Last Minute', 'End a visit as carefully as you began it.'],
  ['video', 540, 'journal', ['products'], 'What Is Really in Tap Water?', 'One glass, followed from the river to the kitchen.'],
  ['podcast', 90, 'journal', ['selling'], 'Twenty Years of Knocking on Doors', 'A veteran on hearing no, and coming back.'],
  ['article', 180, 'water', ['products', 'service', 'selling'], 'How to Explain Hard Water at the Kitchen Table', 'A kettle, a test strip and three sentences do more than any brochure.'],
  ['article', 120, 'safety', ['safety', 'routes'], 'The Most Dangerous Hour of Your Day', 'It is the drive home, and you can plan for it.'],
  ['article', 120, 'journal', ['selling'], 'Say the Price, Then Stop Talking', 'What five seconds of silence are worth in a sales call.'],
  ['article', 120, 'journal', ['leading', 'presenting'], 'Leading People You See Once a Month', 'Small, regular signs of attention beat the big team day.'],
  ['article', 120, 'safety', ['data'], 'The Parcel Message That Was Not', 'How a phishing scam caught a careful engineer, and what gave it away.'],
  ['article', 120, 'water', ['repair', 'products', 'diagnostics'], 'Five Leaks That Begin on Installation Day', 'Most call-backs are decided in the last quarter turn.'],
  ['article', 120, 'journal', ['service'], 'An Apology in Four Parts', 'What to say when the mistake really was ours.'],
  ['article', 120, 'water', ['products'], 'Do Heat Pumps Work in a Hard Frost?', 'The honest answer to the question that every customer asks.'],
  ['article', 120, 'safety', ['safety', 'repair'], 'Three Points of Contact', 'The oldest ladder rule is still the one that is broken most.'],
  ['article', 120, 'journal', ['company', 'leading'], 'What New Colleagues Wish They Had Asked', 'Forty people look back at their first month on the road.'],
  ['article', 120, 'journal', ['data', 'selling', 'spreadsheets'], 'One Number for Monday Morning', 'Choose a figure that you can change by Friday.'],
  ['video', 59, 'water', ['repair'], 'Change a Filter in Under a Minute', 'Valve, pressure, twist, flush: the whole job in one take.'],
  ['video', 61, 'safety', ['safety'], 'A Warm-Up Beside the Van', 'Four movements before the first lift of the day.'],
  ['video', 420, 'journal', ['leading', 'service'], 'Inside a Great Service Team', 'A morning with the depot that has the fewest repeat visits.'],
  ['podcast', 90, 'journal', ['service'], 'The Customer Who Baked a Cake', 'How a fourth visit for one fault ended in a friendship.'],
  ['podcast', 90, 'water', ['products'], 'Ask the Chemist: Is Boiling Enough?', 'What heat removes from water, and what it leaves behind.'],
  ['podcast', 90, 'journal', ['leading'], 'From Colleague to Boss Overnight', 'A new area manager on her first difficult week.'],
];

export const makeArtifacts = () =>
  rows.map(([type, seconds, source, skillKeys, title, summary], index): Artifact => {
    // New rows belong at the end. One put in between would shift every later id, and with it the
    // cover, the date, the podcast singled out as number 18 and the visits that refer to artifacts
    // by id.
    const number = index + 1;
    const image_url = coverUrl('artifact', number);
    // The fields of all three kinds are prepared for each row, and only those of its own type are
    // used.
    const ofKind = {
      article: { estimatedDurationInSecs: seconds },
      video: { duration: seconds, video_id: `practice-${String(number).padStart(2, '0')}` },
      podcast: {
        duration: seconds,
        estimatedDurationInSecs: seconds,
        url: `${OWN_ADDRESS}/audio/podcast.mp3`,
        // The lock screen's. One still has an address from before there was https.
        moduleImageUrl: number === 18 ? `${acmeSite}/img/covers/artifact-18.png` : image_url,
        sourceDisplayName: sources[source],
      },
    };
    // The kind's fields are spread last, so a podcast's sound replaces the page address in url.
    // Each row is published a week before the one above it: the first 7 days back, the twentieth
    // 140. View counts stay between 20 and 189; the first is 20 + 53 = 73.
    return {
      id: `artifact-${number}`,
      type,
      title,
      summary,
      source: sources[source],
      sourceImageUrl: `${OWN_ADDRESS}/img/sources/${source}.png`,
      url: elsewhere(title),
      image_url,
      published_date: inDays(-7 * number),
      skills: skillKeys.map((key) => skills[key].name),
      viewCount: 20 + ((number * 53) % 170),
      ...ofKind[type],
    };
  });

/**
 * A podcast has both lengths, and they are equal; an article falls back to its estimate, and an
 * artifact with neither counts as 0.
 */
export const secondsOf = ({ duration, estimatedDurationInSecs }: Artifact) =>
  duration ?? estimatedDurationInSecs ?? 0;
