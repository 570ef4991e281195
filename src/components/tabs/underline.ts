/** The bar under the chosen tab, without its colour. */
export const underline = {
  height: 4,
  marginTop: 5,
  marginHorizontal: 8,
  borderTopStartRadius: 3,
  borderTopEndRadius: 3,
} as const;
