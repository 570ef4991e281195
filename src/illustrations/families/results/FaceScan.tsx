/*
 * Draws a man's head facing a phone that shows a grey copy of it, with a mesh of lines and dots
 * over his face. The mesh is written in skull coordinates and mapped through the skeleton computed
 * for the same person and pose as the figure, so it follows the head when either changes. The beam
 * is painted first, beneath both phone and head.
 */
import { G, Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import { mapPath } from '@/illustrations/figure/geometry';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { bust } from '@/illustrations/figure/poses';
import { skeletonOf } from '@/illustrations/figure/skeleton';

const MAN: Person = {
  build: 'medium',
  skin: ['#F0B58B', '#E5A87F'],
  hair: { style: 'short', color: ['#A04A10', '#AD581E'] },
  ink: '#6b3210',
  top: { style: 'tee', color: '#67717C' },
};

/**
 * Only the head is drawn from this copy, so skin and hair are all that need to turn grey.
 */
const ON_SCREEN: Person = { ...MAN, skin: '#C2C2C2', hair: { style: 'short', color: '#4C4C4C' } };

const FACING_PHONE: Pose = { ...bust([36, 44], 68), look: 0.9, tilt: 5, face: 'calm' };

/** On the skull, around the eyes and the mouth. */
const MESH =
  'M-14 -18L12 -22L34 -17L37 14L28 38L14 48L-8 39L-20 14L-14 -18M12 -22L15 14L-20 14M37 14L15 14L-8 39M15 14L28 38';
/**
 * Turns every corner into a line of no length, which a round cap shows as a dot: "L12 -22" becomes
 * "M12 -22L12 -22". The pattern matches whole numbers only, so `MESH` must not contain decimals.
 */
const NODES = MESH.replace(/[ML](-?\d+ -?\d+)/g, 'M$1L$1');

/** A phone scans a man's face. */
export function FaceScan() {
  // Must get the same person and pose as the large figure below, or the mesh slips off the face.
  // The small mesh on the phone is drawn by hand and does not follow.
  const { skull } = skeletonOf(MAN, FACING_PHONE);
  return (
    <>
      <Path d="M32 81.5l24-55L114 66l-4 16Z" fill="#8F8F8F" fillOpacity={0.15} />
      <Path d="M104 59.5l19-3.5q4-.5 4 3.5v51q0 3-3 3.5l-19 3.3q-5 .5-5-3.8V64q0-3.7 4-4.5Z" fill="#D0D0D0" />
      <Path
        d="M105.5 59.7L123.5 56.6q3-.4 3 3v50.6q0 2.8-2.6 3.2l-18 3.2q-2.7.3-2.7-2.8V63q0-2.8 2.3-3.3Z"
        fill="#4C4C4C"
      />
      <Path d="M104.5 64.6l21-3.4v46.6l-21 3.4Z" fill="#67717C" />
      <Path d="M112.5 60.8l5-.8M114 112.3l2-.3M101.5 70v4M101.5 77v4" stroke="#838C93" strokeWidth={1.1} />
      <Path d="M112.4 86h5.2v7q-2.6 2.5-5.2 0Z" fill="#9A9A9A" />
      <Figure person={ON_SCREEN} pose={{ ...bust([115, 81], 17), look: -0.3 }} parts={['head']} isPlain />
      <Path d="M110 80h8l1 4l-5 4.5l-4.5-4.5ZM114 80v8.5M109.5 84h9.5" stroke="#fff" strokeWidth={0.4} />
      <G strokeWidth={1.6}>
        <Path d="M107.5 103.2l1.2-.2M111 102.6l1.2-.2M114.5 102l1.2-.2" stroke="#D0D0D0" />
        <Path d="M118 101.5l1.2-.2M121.5 101l1.2-.2" stroke="#838C93" />
      </G>
      <Path d="M17 56h28q-2 28 7 39q-18 13-37-2q7-14 2-37Z" fill="#E5A87F" />
      <Path d="M17 56h28l.8 27q-17 0-26.6-13Z" fill="#C98C63" />
      <Figure person={MAN} pose={FACING_PHONE} parts={['head']} />
      <Path d={mapPath(MESH, skull)} stroke="#fff" strokeWidth={0.7} />
      <Path d={mapPath(NODES, skull)} stroke="#fff" strokeWidth={3} />
    </>
  );
}
