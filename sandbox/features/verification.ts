/*
 * Sets up the verification features by handing the same world to each in turn; nothing is returned
 * or passed from one to the next.
 */
import type { World } from "../World";
import { documents } from "./verification/documents";
import { identityCheck } from "./verification/identityCheck";
import { locationCheck } from "./verification/locationCheck";
import { loginSite } from "./verification/loginSite";
import { providers } from "./verification/providers";

export function verification(world: World) {
  documents(world);
  providers(world);
  identityCheck(world);
  locationCheck(world);
  loginSite(world);
}
