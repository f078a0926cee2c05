const families = ["CORVEX_CODES_ERRORS.", "CORVEX_ERRORS."];

/** Turns the translation key of an error into the error's name in analytics events. */
export function errorAnalyticsKey(key: string): string {
  const family = families.find((prefix) => key.startsWith(prefix));
  return family ? key.slice(family.length).toLowerCase() : "undefined_error";
}
