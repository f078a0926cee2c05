import flagNames from "./flagNames.json";

const flags = new Map(Object.entries(flagNames));

/** The flag for a region's English name, however it's spelled; `undefined` if there is none. */
export const countryFlagAsset = (name: string): string | undefined =>
  flags.get(name.toLowerCase().replace(/[^a-z]/g, ""));
