/**
 * What is the same to whoever searches: "İtalya" and "ital", "Köln" and "koln", "ألمانيا" and "المانيا".
 * For the text that is typed, and for those in which it's looked for.
 */
export const searchText = (text: string): string =>
  text.normalize("NFD").replace(/\p{M}/gu, "").toLowerCase().trim();
