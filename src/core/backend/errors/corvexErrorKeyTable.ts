import errorCodes from "./errorCodes.json";

type ErrorKeyTable = ReadonlyMap<unknown, string>;

const defaultKey = "CORVEX_ERRORS.DEFAULT";

let table: ErrorKeyTable | undefined;

/**
 * Text keys by the backend's error codes, which are names or numbers as text. Built on the first error,
 * since it would delay the start on slow phones.
 */
export function corvexErrorKeyTable(): ErrorKeyTable {
  table ??= buildTable();
  return table;
}

/** Unknown codes get the general error text. */
export const errorKeyOf = (code: unknown) => corvexErrorKeyTable().get(code) ?? defaultKey;

function buildTable(): ErrorKeyTable {
  const built = new Map<unknown, string>([
    [null, defaultKey],
    ["default", defaultKey],
  ]);
  for (const [family, keys] of Object.entries(errorCodes.keys)) {
    for (const [code, key] of Object.entries(keys)) built.set(code, `${family}.${key}`);
  }
  for (const name of errorCodes.namesWithoutNumber) built.set(name, keyOfName(name));
  for (const [code, name] of Object.entries(errorCodes.names)) {
    const key = keyOfName(name);
    built.set(code, key).set(name, key);
  }
  return built;
}

/** "GeolocationCheckFail" becomes GEOLOCATION_CHECK_FAIL, except for names in `respelled`. */
function keyOfName(name: string): string {
  const respelled: Readonly<Record<string, string>> = errorCodes.respelled;
  const words = name.replace(/[a-z0-9](?=[A-Z])|[A-Z](?=[A-Z][a-z])/g, "$&_");
  return `CORVEX_ERRORS.${respelled[name] ?? words.toUpperCase()}`;
}
