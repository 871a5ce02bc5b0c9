import { kindOf, offersDownloadChoice } from './chosenItems';

test.each([
  ['.HEIC', 'image', true],
  ['image/svg+xml', 'file', false],
  ['application/vnd.openxmlformats-officedocument.wordprocessingml.document', 'docs', true],
  ['application/vnd.ms-powerpoint', 'ppt', false],
  ['application/zip', 'file', false],
])('%s is shown as "%s"; download choice: %p', (mime, kind, hasChoice) => {
  const file = { id: 1, mime, type: 'application/pdf' };
  expect([kindOf(file), offersDownloadChoice(file)]).toEqual([kind, hasChoice]);
});
