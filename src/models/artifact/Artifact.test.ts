import { Artifact } from './Artifact';
import { ModuleTypes } from '@/models/codes/moduleTypes';

const CONTENT = {
  id: 55,
  title: 'Closing a deal',
  summary: 'Five habits',
  image_url: 'poster.png',
  sourceImageUrl: 'logo.png',
  url: 'https://news.test/55',
  video_id: 'v55',
  duration: 120,
  estimatedDurationInSecs: 181,
};

test.each([
  ['article', 'https://news.test/55', 4, 'article'],
  ['video', 'v55', 2, 'video'],
  ['podcast', 'https://news.test/55', 2, 'video'],
])('a %s is found at %s, lasts %i minutes and is shared as a %s', (type, url, minutes, sharedAs) => {
  const artifact = new Artifact({ ...CONTENT, type });
  artifact.shareUrl = 'https://acme.test/s/55';

  expect([artifact.getArtifactUrl(), artifact.getArtifactDurationInMinutes()]).toEqual([url, minutes]);
  expect(artifact.shareArtifactData).toEqual({
    postContent: `I found an interesting ${sharedAs}. Do check it out.`,
    metaData: {
      actionContext: 1,
      contextId: 55,
      actionUrl: 'https://acme.test/s/55',
      contextMeta: {
        artifactType: type,
        title: 'Closing a deal',
        description: 'Five habits',
        thumbnail: 'poster.png',
        sourceImageUrl: 'logo.png',
      },
    },
  });
});

test('an artifact is a module of its own kind, and a rating of 0 is none', () => {
  const artifact = new Artifact({ ...CONTENT, rating: 0, isEnrolled: true });
  expect(artifact).toMatchObject({ moduleType: ModuleTypes.ARTIFACT, rating: -1, isEnrolledAlready: true });
  expect(artifact.isSelfPaced()).toBe(false);
});

test('an article without a reading time lasts 0 minutes', () => {
  expect(new Artifact({ type: 'article' }).getArtifactDurationInMinutes()).toBe(0);
});

test('an artifact built from another is the same artifact, with what has happened to it since', () => {
  const first = new Artifact({ ...CONTENT, id: 'a-55', type: 'video', isEnrolled: false });
  Object.assign(first, { isEnrolledAlready: true, isCompletedAlready: true });
  for (const source of [first, JSON.parse(JSON.stringify(first))])
    expect(new Artifact(source)).toMatchObject({
      moduleId: 'a-55',
      name: 'Closing a deal',
      enrollmentUrl: 'v55',
      isEnrolledAlready: true,
      isCompletedAlready: true,
    });
});
