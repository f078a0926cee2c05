/** The frame of a list's row. On phones the list's own does. */
export const ListCell = undefined;
