import { Attachment } from './Attachment';
import { DocumentConversionStatus } from './DocumentConversionStatus';
import { canShowGallery, getSupportedFormatsInfo } from './supportedFormats';

test('the extension loses its dot, and follows the address as long as there is one', () => {
  const file = new Attachment({ fileExtension: '.PDF' });
  expect([file.fileExtension, file.isPreviewable(), file.isNew()]).toEqual(['PDF', false, true]);
  file.setFileUrl('files/a/report.pdf?sig=1');
  expect([file.fileExtension, file.isPreviewable(), file.isNew()]).toEqual(['pdf', true, false]);
  file.setFileUrl('');
  expect(file.fileExtension).toBe('pdf');
});

test.each([
  ['pdf', ['https://x.example/a/b.pdf?sig=1'], true],
  ['pdf', ['https://x.example/a/b.pdf', 'https://x.example/a/2.png'], false],
  ['pdf', ['https://x.example/a/1.png'], false],
  ['pdf', [], false],
  ['png', ['https://x.example/a/b.pdf'], false],
])('a %s with the pages %j has a password: %s', (fileExtension, urls, isProtected) => {
  const convertedPagesInfo = urls.map((pageUrl) => ({ pageUrl }));
  const file = new Attachment({ fileUrl: 'a/b.pdf', fileExtension, convertedPagesInfo });
  expect(file.isPasswordProtected()).toBe(isProtected);
});

test.each([
  [0, 0, 0, 'notStarted'],
  [2, 0, 4, ''],
  [2, 4, 4, 'somePages'],
  [2, 5, 4, ''],
  [3, 0, 0, ''],
  [3, 3, 4, ''],
  [3, 4, 4, 'done'],
])(
  'a conversion of status %i with %i of %i pages',
  (conversationStatus, pagesConverted, noOfPages, state) => {
    const status = new DocumentConversionStatus({ conversationStatus, pagesConverted, noOfPages });
    expect(status.isConversionNotStarted()).toBe(state === 'notStarted');
    expect(status.isAnyPageConverted()).toBe(state === 'somePages');
    expect(status.isConversionProcessCompleted()).toBe(state === 'done');
  },
);

test('the allowed formats decide the sentence, and whether the gallery is offered', () => {
  expect(getSupportedFormatsInfo(['pdf', 'docx'])).toBe('We support the following format(s)... PDF, DOCX');
  expect(getSupportedFormatsInfo()).toMatch(
    /^We support any format, with previews for... DOC, PPT, .* WEBM$/,
  );
  expect([[], ['pdf', 'mp4'], ['pdf'], ['PNG']].map((types) => canShowGallery(types))).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
