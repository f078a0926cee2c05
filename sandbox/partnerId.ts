/** The site's number. The app knows the cards and accounts of this partner's players by their methods. */
export const partnerId = 1;
