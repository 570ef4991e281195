import { useEffect, useState } from 'react';

import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import type { ContentLanguageOption } from '@/components/views/activities/utils/contentLanguages';
import { ActivityUtils } from '@/components/views/activities/ActivityUtils';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { CurrentLanguage } from '@/language/CurrentLanguage';

import type { LanguageChoice } from './PlayerSession';

/** The dialogue closes before the new content is built. */
const CHANGE_DELAY_MS = 500;

/** Which language variant a player shows, and whether the learner has yet to say so. */
export function useLanguageVariant(
  player: ActivityPlayerProps,
  asksFirst: boolean,
  beforeChange: () => void,
) {
  const [languages] = useState(() =>
    ActivityUtils.getActivityAvailableLanguages(player.activityVariantsInfo),
  );
  const [activeLanguage, setActiveLanguage] = useState(player.contentLanguageOfPreferredActivityOfAVariant);
  const [variantId, setVariantId] = useState(player.activityId);
  const [chosen, setChosen] = useState<ContentLanguageOption>();
  const [question, setQuestion] = useState<LanguageChoice['question']>(() =>
    asksFirst && needsFirstChoice(player, languages) ? 'first' : undefined,
  );

  const switchTo = useLatestCallback((language: ContentLanguageOption) => {
    const variant = player.activityVariantsInfo?.find((each) => each.contentLanguage === language.id);
    const id = variant?.activityId ?? variantId;
    setVariantId(id);
    setChosen(undefined);
    player.onChangeLanguage(id, language);
  });

  useEffect(() => {
    if (!chosen) return;
    const timer = setTimeout(() => switchTo(chosen), CHANGE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [chosen, switchTo]);

  const language: LanguageChoice = {
    languages,
    activeLanguage,
    question,
    ask: () => setQuestion('change'),
    dismiss: () => setQuestion(undefined),
    change(next) {
      beforeChange();
      setActiveLanguage(next.id);
      setChosen(next);
      setQuestion(undefined);
    },
  };
  return { language, variantId, isChosen: question !== 'first' && !chosen };
}

const needsFirstChoice = (player: ActivityPlayerProps, languages: ContentLanguageOption[]) =>
  languages.length > 1 &&
  !player.hasUserAccessedAnyVariantOfActivity &&
  player.contentLanguageOfPreferredActivityOfAVariant !== CurrentLanguage.languageKey;
