import { useState } from 'react';

/** Whether it is so, or has been since the component appeared. */
export function useOnce(isSo: boolean) {
  const [wasSo, setWasSo] = useState(isSo);
  if (isSo && !wasSo) setWasSo(true);
  return wasSo || isSo;
}
