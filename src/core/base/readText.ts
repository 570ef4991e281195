/** An answer's body. A browser drops the byte order mark, which is no JSON; the phones' `fetch` leaves it in. */
export const readText = async (response: Response) => (await response.text()).replace(/^\uFEFF/, '');
