import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { CommonStyles } from '@/components/styles/CommonStyles';

import type { RichTextBlocks } from './richTextToHtml';
import { RichTextView } from './RichTextView';

const question: RichTextBlocks = {
  entityMap: { 0: { type: 'LINK', data: { url: 'https://safety.example/plan' } } },
  blocks: [
    { type: 'header-three', text: 'A near miss in the warehouse' },
    {
      text: 'Read the emergency plan, then describe what you would do first.',
      entityRanges: [{ offset: 9, length: 14, key: 0 }],
      inlineStyleRanges: [{ offset: 57, length: 5, style: 'BOLD' }],
    },
    { type: 'ordered-list-item', text: 'Who needs to know?' },
    { type: 'unordered-list-item', text: 'on your shift', depth: 1 },
    { type: 'unordered-list-item', text: 'on the next one', depth: 1 },
    { type: 'ordered-list-item', text: 'What would you change?' },
    { type: 'blockquote', text: 'A near miss is a lesson that cost nothing.' },
    { type: 'code-block', text: 'NM-2041  aisle 7  14:05' },
  ],
};

const answer = {
  blocks: ['I would stop the truck.', '', 'Then I would tell the warden.'].map((text) => ({ text })),
};

export function RichTextViewGallery() {
  return (
    <View style={CommonStyles.readingColumn}>
      <Specimen title="A question">
        <RichTextView content={question} />
      </Specimen>
      <Specimen title="An answer of three lines">
        <RichTextView content={answer} />
      </Specimen>
      <Specimen title="No blocks at all">
        <RichTextView content="Water spreads burning oil." />
      </Specimen>
    </View>
  );
}
