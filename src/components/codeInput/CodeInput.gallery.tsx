import { useState, type ComponentProps } from 'react';

import { Specimen } from '@/components/gallery/Specimen';

import { CodeInput } from './CodeInput';

export function CodeInputGallery() {
  return (
    <>
      <Specimen title="Four digits: type, or paste a whole message">
        <Sample label="Four digits" length={4} value="24" />
      </Specimen>
      <Specimen title="Six, and eight with letters">
        <Sample label="Six digits" length={6} value="" />
        <Sample label="Eight characters" length={8} value="Kq7W2m" isNumeric={false} />
      </Specimen>
      <Specimen title="Masked, wrong, and being checked">
        <Sample label="Masked code" length={4} value="246" isMasked />
        <Sample label="Wrong code" length={4} value="1357" isWrong />
        <Sample label="Code being checked" length={4} value="2468" readOnly />
      </Specimen>
    </>
  );
}

function Sample(props: Omit<ComponentProps<typeof CodeInput>, 'onChange'>) {
  const [code, setCode] = useState(props.value);
  return <CodeInput {...props} value={code} onChange={setCode} />;
}
