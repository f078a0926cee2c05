import type { World } from "../World";
import { identityCheck } from "./verification/identityCheck";
import { locationCheck } from "./verification/locationCheck";
import { loginSite } from "./verification/loginSite";
import { papers } from "./verification/papers";
import { providers } from "./verification/providers";

/** How players prove who they are. */
export function verification(world: World) {
  papers(world);
  providers(world);
  identityCheck(world);
  locationCheck(world);
  loginSite(world);
}
