/** Browsers keep the field in use in sight by themselves. */
export const useFieldInSight = () => ({});
