/** The currency code of the site's own crypto token. */
export const tokenCurrency = "KZQ";
