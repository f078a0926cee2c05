import type { World } from "../World";
import { currencies } from "./currencies";
import { faultSwitch } from "./faultSwitch";
import { permissibleOdds } from "./permissibleOdds";
import { players } from "./players";
import { queries } from "./queries";
import { recaptcha } from "./recaptcha";
import { session } from "./session";
import { siteContent } from "./siteContent";
import { sport } from "./sport";

/** A feature adds its commands, sources and HTTP paths to a new world. */
export type Feature = (world: World) => void;

export const allFeatures: readonly Feature[] = [
  session,
  queries,
  currencies,
  permissibleOdds,
  sport,
  players,
  siteContent,
  recaptcha,
  faultSwitch,
];
