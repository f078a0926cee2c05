/**
 * Normalises both the query and the texts to search, so that "ital" finds "İtalya", "koln" "Köln", and
 * "المانيا" "ألمانيا".
 */
export const searchText = (text: string): string =>
  text.normalize("NFD").replace(/\p{M}/gu, "").toLowerCase().trim();
