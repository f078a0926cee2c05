const families = ["CORVEX_CODES_ERRORS.", "CORVEX_ERRORS."];

/** How analytics events name an error, by the key of its text. */
export function errorAnalyticsKey(key: string): string {
  const family = families.find((prefix) => key.startsWith(prefix));
  return family ? key.slice(family.length).toLowerCase() : "undefined_error";
}
