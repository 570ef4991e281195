/*
 * Collects the pictures about journeys under the names by which they are looked up. Larger scenes
 * are components in the folder beside it, and simpler ones are drawn in place. Scenes that need no
 * input go through one helper, which also lets them take the caller's style. Those with gradients
 * are written out, because they have to be handed the id and url functions of the drawing.
 */
import type { ReactNode } from 'react';
import { Image, Path } from 'react-native-svg';

import roadToFlag from '@/illustrations/bitmaps/startNewJourney.json';
import type { Drawing, Family, Size } from '@/illustrations/Drawing';
import { anglesAround, arc, disc, pointAt, star } from '@/illustrations/outlines';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Certificate } from './journeys/Certificate';
import { Convertible } from './journeys/Convertible';
import { Cyclist } from './journeys/Cyclist';
import { LearningCrossLegged } from './journeys/LearningCrossLegged';
import { LostOnMound } from './journeys/LostOnMound';
import { MilestoneMedal } from './journeys/MilestoneMedal';
import { RacingCar } from './journeys/RacingCar';
import { ScooterRider } from './journeys/ScooterRider';

/**
 * The picture is an element made once, when the module loads, and the same one is returned at each
 * draw. That suits scenes with fixed props; one that needs id, url or a theme colour in its props
 * has to build its element inside shapes.
 */
const styled = (canvas: Size, picture: ReactNode): Drawing => ({
  canvas,
  size: 'fitted',
  takesStyle: true,
  shapes: () => picture,
});

/**
 * Fourteen scallops round a circle of radius 19. Neighbouring points are 360 / 14, or about 25.7
 * degrees, apart, which makes a chord of about 8.5. The arc radius of 5 has to stay above half of
 * that, 4.23, or SVG would enlarge it by itself. A point put into the text becomes "x,y", which is
 * valid path data.
 */
const ROSETTE = `M${pointAt([24, 22], 19, 0)}${anglesAround(14, 360 / 14)
  .map((angle) => `A5 5 0 0 1 ${pointAt([24, 22], 19, angle)}`)
  .join('')}Z`;

export const journeys = {
  cycle: styled([154.4, 138], <Cyclist />),
  motorcycle: styled([149.9, 151.8], <ScooterRider />),
  car: styled([302.2, 97], <Convertible />),
  car2: styled([294.5, 69.4], <RacingCar />),

  // The tile pulls what follows up over the empty lower half.
  startNewJourney: styled([150, 150], <Image href={roadToFlag} width={153} height={74} />),

  journeyCompletion: styled([130, 130], <MilestoneMedal />),
  downloadCertificate: { canvas: [106, 78], size: 'fitted', shapes: () => <Certificate /> },

  emptySelfEnrollableJourney: {
    canvas: [250, 175],
    size: 'fitted',
    shapes: ({ id, url }) => <LostOnMound id={id} url={url} />,
  },

  journeyExploreSkillView: {
    canvas: [209, 208],
    size: 'fixed',
    shapes: ({ id, url }) => <LearningCrossLegged id={id} url={url} />,
  },

  exploreJourneys: {
    canvas: [50, 50],
    size: 'fitted',
    takesStyle: true,
    // The theme is read in here and not at the top of the module, so the colour is the one in
    // force when the picture is drawn. The bridge of the nose is a ring: the even-odd rule makes
    // the disc of 0.8 a hole in the one of 2.2.
    shapes: () => {
      const color = CurrentTheme.Theme.PRIMARYCOLOR;
      return (
        <>
          <Path
            d="M0 19C0 10 6 2 15 .4c7-1.2 11 2.6 16 5.6s8 9 6.7 16S31 36 22 37S0 32 0 19Z"
            fill={color}
            fillOpacity={0.12}
          />
          <Path
            d={`${disc([11.5, 22], 5.3) + disc([26.5, 22], 5.3)}M6.6 20l3.4-7.5q1-2 3-2t3 2.5l.8 8M31.4 20L28 12.5q-1-2-3-2T22 13l-.8 8M16.3 15h5.4`}
            stroke={color}
            strokeWidth={1.7}
          />
          <Path
            d={arc([11.5, 22], 2.7, 180, 270) + arc([26.5, 22], 2.7, 180, 270)}
            stroke={color}
            strokeWidth={1}
          />
          <Path d={disc([19, 20], 2.2) + disc([19, 20], 0.8)} fill={color} fillRule="evenodd" />
        </>
      );
    },
  },

  badge: {
    canvas: [48, 58],
    size: 'fixed',
    // The ribbons come first so that the rosette covers their upper ends. The pale disc is smaller
    // than the orange one and moved half a unit up and to the left, so the rim is 0.3 wide on the
    // left and 1.3 on the right, like a shadow.
    shapes: () => (
      <>
        <Path d="M13 33L6 53l7.5-1.5L18 57l7-20Z" fill="#F2645A" stroke="#F2645A" strokeWidth={1.5} />
        <Path d="M35 33l7 20l-7.5-1.5L30 57l-7-20Z" fill="#D9484A" stroke="#D9484A" strokeWidth={1.5} />
        <Path d={ROSETTE} fill="#FDB44B" />
        <Path d={disc([24, 22], 15)} fill="#FF9B0C" />
        <Path d={disc([23.5, 21.5], 14.2)} fill="#FFDB7A" />
        <Path d={star([24, 22.5], 9)} fill="#FF9B0C" stroke="#FF9B0C" strokeWidth={1.5} />
      </>
    ),
  },
} satisfies Family;
