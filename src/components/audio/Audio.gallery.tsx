import { useState } from 'react';

import { Specimen } from '@/components/gallery/Specimen';
import { buildSettings } from '@/core/state/buildSettings';

import { AudioMessagePlayer } from './AudioMessagePlayer';

export function AudioGallery() {
  const [playing, setPlaying] = useState<number>();
  const address = `${buildSettings.ASSET_STORE_URL}/audio/chime.mp3`;
  return (
    <>
      <Specimen title="Voice messages, one at a time" layout="bleed">
        {[0, 1].map((index) => (
          <AudioMessagePlayer
            key={index}
            url={address}
            pauseAudio={playing !== undefined && playing !== index}
            onPlay={() => setPlaying(index)}
          />
        ))}
      </Specimen>
      <Specimen title="Without its sound" layout="bleed">
        <AudioMessagePlayer url="" />
      </Specimen>
    </>
  );
}
