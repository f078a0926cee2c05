/** The site's own token. */
export const tokenCurrency = "KZQ";
