import type { ArtifactJson } from '@/models/artifact/Artifact';

import { coverUrl, elsewhere } from './addresses';
import { inDays } from './dates';
import { skills, type Skill } from './skills';

type Kind = 'article' | 'video' | 'podcast';

const artifact = (
  number: number,
  type: Kind,
  minutes: number,
  skill: Skill,
  title: string,
  summary: string,
) =>
  ({
    // Journeys and search tell an artifact from a module by its id, which is a text.
    id: `artifact-${number}`,
    type,
    title,
    summary,
    source: 'The Field Journal',
    url: elsewhere(title),
    image_url: coverUrl('artifact', number),
    published_date: inDays(-7 * number),
    skills: [skill.name],
    ...(type === 'article' ? { estimatedDurationInSecs: minutes * 60 } : { duration: minutes * 60 }),
    ...(type === 'video' && { video_id: `practice-${number}` }),
  }) satisfies ArtifactJson;

/** Outside content that is offered beside the modules. It has field names of its own. */
export const makeArtifacts = () => [
  artifact(
    1,
    'article',
    5,
    skills.service,
    'Why Customers Remember the Last Minute',
    'End a visit as carefully as you began it.',
  ),
  artifact(
    2,
    'video',
    9,
    skills.products,
    'What Is Really in Tap Water?',
    'One glass, followed from the river to the kitchen.',
  ),
  artifact(
    3,
    'podcast',
    24,
    skills.selling,
    'Twenty Years of Knocking on Doors',
    'A veteran on hearing no, and coming back.',
  ),
];
