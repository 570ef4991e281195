import { Fragment } from 'react';
import { Path } from 'react-native-svg';

import { armHandLayers, armLayers } from './arms';
import type { Layer } from './geometry';
import { backHairLayers, headLayers } from './head';
import { legLayers, seatLayers } from './legs';
import type { Person, Pose } from './Person';
import { type Skeleton, skeletonOf } from './skeleton';
import { torsoLayers } from './torso';

/** Left and right as in the picture. An arm has its hand; a hand alone goes over what it holds. */
const PARTS = {
  backHair: backHairLayers,
  leftLeg: (skeleton) => legLayers(skeleton, 0),
  rightLeg: (skeleton) => legLayers(skeleton, 1),
  seat: seatLayers,
  torso: torsoLayers,
  head: headLayers,
  leftArm: (skeleton) => armLayers(skeleton, 0),
  rightArm: (skeleton) => armLayers(skeleton, 1),
  leftHand: (skeleton) => armHandLayers(skeleton, 0),
  rightHand: (skeleton) => armHandLayers(skeleton, 1),
} satisfies Record<string, (skeleton: Skeleton) => Layer[]>;

export type FigurePart = keyof typeof PARTS;

/** Whoever turns aside has one arm behind the body, and one leg behind the other. */
function paintingOrder(turn: number): FigurePart[] {
  if (turn > 0.3) return ['backHair', 'rightArm', 'rightLeg', 'leftLeg', 'seat', 'torso', 'head', 'leftArm'];
  if (turn < -0.3) return ['backHair', 'leftArm', 'leftLeg', 'rightLeg', 'seat', 'torso', 'head', 'rightArm'];
  return ['backHair', 'leftLeg', 'rightLeg', 'seat', 'torso', 'leftArm', 'rightArm', 'head'];
}

const plain = (layers: Layer[]) =>
  layers
    .filter(({ isEdge, plainColor }) => isEdge || plainColor)
    .map((layer) => ({ ...layer, color: layer.plainColor ?? layer.color }));

interface Props {
  person: Person;
  pose: Pose;
  /** Only these, in this order. Draw the figure twice to put something between its parts. */
  parts?: FigurePart[];
  /** One tone and no features, at half the shapes: for a figure that is tiny or stands in a list. */
  isPlain?: boolean;
}

/** A person in a pose: limbs, hands, neck, face and shoes follow from the joints. */
export function Figure({ person, pose, parts = paintingOrder(pose.turn ?? 0), isPlain }: Props) {
  const skeleton = skeletonOf(person, pose);
  const { outline } = person;
  const outlineWidth = pose.head * 0.09;

  return parts.map((part) => {
    const all = PARTS[part](skeleton).filter(({ d }) => d);
    const layers = isPlain ? plain(all) : all;
    const edges = outline ? layers.filter(({ isEdge }) => isEdge) : [];
    return (
      <Fragment key={part}>
        {edges.map(({ d, width = 0 }, index) => (
          <Path key={index} d={d} stroke={outline} strokeWidth={width + outlineWidth} />
        ))}
        {layers.map(({ d, color, width, opacity }, index) => (
          <Path
            key={index}
            d={d}
            opacity={opacity}
            {...(width ? { stroke: color, strokeWidth: width } : { fill: color })}
          />
        ))}
      </Fragment>
    );
  });
}
