import flagNames from "./flagNames.json";

const flags = new Map(Object.entries(flagNames));

/** The flag of a region, given its English name in whatever spelling. Some regions have none. */
export const countryFlagAsset = (name: string): string | undefined =>
  flags.get(name.toLowerCase().replace(/[^a-z]/g, ""));
