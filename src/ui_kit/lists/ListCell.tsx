/** The component of a list's cells. Phones use the list's default. */
export const ListCell = undefined;
