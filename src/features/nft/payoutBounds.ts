/** How many points can be paid out at a time. */
export const payoutBounds = { minimum: 1, maximum: 200 };
