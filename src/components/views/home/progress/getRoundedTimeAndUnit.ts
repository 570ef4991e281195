import { texts } from '@/language/texts';

const MOST_HOURS = 10_000;

/** Minutes as one short figure: "45" "mins", "1.5" "hrs". */
export function getRoundedTimeAndUnit(spent?: number | null) {
  const { minText, minsText, hrText, hrsText } = texts().artifact;
  const minutes = Number(spent) || 0;
  const hours = minutes / 60;
  const [figure, one, many] =
    minutes < 60
      ? [minutes.toFixed(0), minText, minsText]
      : [hours.toFixed(hours % 1 > 0.1 ? 1 : 0), hrText, hrsText];

  return {
    roundedTimeSpent: Number(figure) > MOST_HOURS ? `${MOST_HOURS}+` : figure,
    timeSpentUnitText: Number(figure) === 1 ? one : many,
  };
}
