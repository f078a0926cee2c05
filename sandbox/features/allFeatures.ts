import type { World } from "../World";
import { betslip } from "./betslip";
import { casino } from "./casino";
import { currencies } from "./currencies";
import { faultSwitch } from "./faultSwitch";
import { favorites } from "./favorites";
import { home } from "./home";
import { myBets } from "./myBets";
import { notices } from "./notices";
import { permissibleOdds } from "./permissibleOdds";
import { players } from "./players";
import { queries } from "./queries";
import { racing } from "./racing";
import { recaptcha } from "./recaptcha";
import { registration } from "./registration";
import { results } from "./results";
import { rewards } from "./rewards";
import { search } from "./search";
import { session } from "./session";
import { settingsSwitch } from "./settingsSwitch";
import { siteContent } from "./siteContent";
import { sport } from "./sport";
import { wallet } from "./wallet";
import { web } from "./web";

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
  betslip,
  myBets,
  home,
  notices,
  casino,
  wallet,
  registration,
  racing,
  search,
  results,
  favorites,
  rewards,
  web,
  recaptcha,
  faultSwitch,
  settingsSwitch,
];
