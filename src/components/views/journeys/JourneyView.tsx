import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { FailedView } from '@/components/lists/FailedView';
import { useFetch } from '@/components/lists/useFetch';
import { ifInFront, type Navigator, replaceWith } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { JourneyTypes } from '@/models/codes/journeyCodes';
import { JourneyEnrollmentType } from '@/models/codes/journeyStatus';
import { Journey } from '@/models/journey/Journey';
import { replaceCurrentScreenWithHomeView } from '@/models/module/ModuleNavigation';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';

import { JourneyApi } from './JourneyApi';
import { JourneyPlaceholder } from './path/JourneyPlaceholder';

/** Finds the journey that a link or a banner names, and gives way to its screen. */
export function JourneyView({ navigation, route }: ScreenProps<'JourneyView'>) {
  const { journeyId } = route.params;
  const { data, failure, reload } = useFetch(
    async (signal) => new Journey(await JourneyApi.getLearningItems(journeyId, signal)),
    { query: journeyId },
  );

  useHeader<'JourneyView'>({ headerTitle: data?.name });

  const forward = useEffectEvent((journey: Journey) => {
    if (journey.isNew() || !journey.meta.isPublished) return refuse(navigation);
    const { name, enrollmentType, journeyType, learningItems } = journey;
    const canJoin =
      enrollmentType === JourneyEnrollmentType.NOT_ENROLLED && journeyType !== JourneyTypes.ADAPTIVE;
    if (!canJoin)
      return replaceWith(navigation, RouteNames.JOURNEY_DETAILS_VIEW, {
        headerTitle: name,
        journey,
        isDeepLinking: true,
      });
    replaceWith(navigation, RouteNames.SELF_ENROLABLE_JOURNEY_ELEMENTS, {
      journey: {
        item: { journeyId: journey.journeyId, journeyName: name, elementsCount: learningItems.length },
      },
      isDeepLinking: true,
    });
  });

  const isFocused = useIsFocused();
  useEffect(() => {
    // Under another screen it waits: that one would be replaced.
    if (data && isFocused) forward(data);
  }, [data, isFocused]);

  return failure ? <FailedView failure={failure} onRetry={reload} /> : <JourneyPlaceholder />;
}

function refuse(navigation: Navigator) {
  AppAlert.show({
    message: texts().journey.restrictedJourney,
    neutralText: texts().common.okayText,
    onNeutral: () => replaceCurrentScreenWithHomeView(ifInFront(navigation)),
  });
}
