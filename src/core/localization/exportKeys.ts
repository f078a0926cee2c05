import type { Preferences } from "@/core/platform/Preferences";

const preference = "ADDITION_TT_KEYS";

// English texts of the backend that are their own translation keys.
const seedKeys: readonly string[] = [
  "Choose or enter deposit amount",
  "Save Card",
  "Amount",
  "Save Phone",
  "Do Deposit",
  "Phone Number",
  "Crypto",
  "Code",
  "amount",
  "CryptoCurrency",
  "Pikes",
  "Hearts",
  "Diamonds",
  "Clubs",
  "Gold",
  "Silver",
  "Bronze",
  "Minor",
  "Mini",
  "Major",
  "Grand",
  "Spade",
  "Club",
  "Heart",
  "Diamond",
  "Red",
  "Blue",
  "Green",
  "Purple",
  "Mega",
];

/**
 * The keys that the translation service is asked to export: a fixed list, and those found missing in
 * this and earlier runs.
 */
export function loadExportKeys(preferences: Preferences): readonly string[] {
  const keys = preferences.read(preference, seedKeys);
  preferences.save(preference, keys);
  return keys;
}

export function addExportKeys(preferences: Preferences, missing: Iterable<string>) {
  const known = preferences.read(preference, seedKeys);
  const keys = [...new Set([...known, ...missing])];
  if (keys.length !== known.length) preferences.save(preference, keys);
}
