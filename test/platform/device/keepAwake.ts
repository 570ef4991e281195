let holders = 0;

export const isKeptAwake = () => holders > 0;

export function keepAwake() {
  holders++;
  return () => void holders--;
}
