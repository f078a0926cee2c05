import errorCodes from "./errorCodes.json";

type ErrorKeyTable = ReadonlyMap<unknown, string>;

const defaultKey = "CORVEX_ERRORS.DEFAULT";

let table: ErrorKeyTable | undefined;

/**
 * The key of the player's text for each error code of the backend: a number as text, or a name.
 * Made when the first error comes, since it would keep a slow phone from starting for a while.
 */
export function corvexErrorKeyTable(): ErrorKeyTable {
  table ??= buildTable();
  return table;
}

/** A code that the table doesn't know has the text that fits every error. */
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

/** "GeolocationCheckFail" has the key GEOLOCATION_CHECK_FAIL, but for the names spelled anew. */
function keyOfName(name: string): string {
  const respelled: Readonly<Record<string, string>> = errorCodes.respelled;
  const words = name.replace(/[a-z0-9](?=[A-Z])|[A-Z](?=[A-Z][a-z])/g, "$&_");
  return `CORVEX_ERRORS.${respelled[name] ?? words.toUpperCase()}`;
}
