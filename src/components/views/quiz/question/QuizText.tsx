import type { ComponentProps } from 'react';

import { HtmlText } from '@/components/HtmlText/HtmlText';
import { AppText, type TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { QuizQuestion } from '@/models/quiz/QuizQuestion';

import { FramedPicture } from './FramedPicture';

interface Props extends Omit<ComponentProps<typeof FramedPicture>, 'url' | 'alt'> {
  text: string;
  type: TextType;
  color: string;
}

/** What an author wrote as a question or an option: plain, or HTML with pictures. */
export function QuizText({ text, type, color, ...frame }: Props) {
  if (!AppConfig.isRichText(text))
    return (
      <AppText type={type} style={{ color }}>
        {text}
      </AppText>
    );
  return (
    <HtmlText
      html={QuizQuestion.curateAssetsInRichText(text)}
      type={type}
      textStyle={{ color }}
      renderPicture={({ url, alt }) => <FramedPicture {...frame} url={url} alt={alt} />}
    />
  );
}
