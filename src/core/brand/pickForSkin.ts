import { currentFlavor } from "./currentFlavor";
import type { FlavorName } from "./flavors";

/** The value given for the brand that is running, else the default. Called in this folder alone. */
export function pickForSkin<Value>(
  usual: Value,
  overrides: { readonly [Name in FlavorName]?: Value },
): Value {
  return overrides[currentFlavor().name] ?? usual;
}
