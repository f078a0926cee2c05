import { buildSettings } from "@/core/config/buildSettings";
import { log } from "@/core/diagnostics/log";
import { type Flavor, flavors } from "./flavors";

let flavor = pickBrandSkin();

/** The brand as which the app runs, the same from start to end. */
export const currentFlavor = (): Flavor => flavor;

/** For tests. Without an argument, sets the brand of the build. */
export function setCurrentFlavor(name?: string) {
  flavor = pickBrandSkin(name);
}

/** The brand of this name; the main brand for an unknown one. */
export function pickBrandSkin(name = buildSettings.brand): Flavor {
  const flavor = flavors.find((candidate) => candidate.name === name);
  if (!flavor && name !== "") log("brand", `"${name}" isn't in flavors.ts`);
  return flavor ?? flavors[0]!;
}
