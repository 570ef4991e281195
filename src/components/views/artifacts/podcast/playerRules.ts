export const nextRate = (rate: number) => (rate >= 2 ? 1 : rate + 0.25);
