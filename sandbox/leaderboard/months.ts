/** Months are counted through the years, by this machine's clock. */
export const monthNumber = (year: number, month: number) => 12 * year + month;

export const monthOf = (date: string | Date) => {
  const day = new Date(date);
  return monthNumber(day.getFullYear(), day.getMonth() + 1);
};

/** The first and the last month of the present quarter. */
export function thisQuarter() {
  const now = new Date();
  const first = 3 * Math.floor(now.getMonth() / 3) + 1;
  return { from: monthNumber(now.getFullYear(), first), to: monthNumber(now.getFullYear(), first + 2) };
}

export const startOfQuarter = () => {
  const now = new Date();
  return new Date(now.getFullYear(), 3 * Math.floor(now.getMonth() / 3), 1).toISOString();
};
