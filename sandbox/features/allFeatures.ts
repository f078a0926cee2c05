/*
 * Gathers the functions that equip a world into one array, and defines the signature they share. A
 * feature gets the world, registers what it offers there and returns nothing that a caller could
 * use. Feature modules take the type from here while this module imports their functions; because
 * they use "import type", that circle is gone at run time.
 */
import type { World } from "../World";
import { account } from "./account";
import { achievements } from "./achievements";
import { appUpdate } from "./appUpdate";
import { betslip } from "./betslip";
import { casino } from "./casino";
import { chat } from "./chat";
import { content } from "./content";
import { currencies } from "./currencies";
import { faultSwitch } from "./faultSwitch";
import { favorites } from "./favorites";
import { featured } from "./featured";
import { gamePage } from "./gamePage";
import { home } from "./home";
import { homeButtons } from "./homeButtons";
import { insights } from "./insights";
import { loyalty } from "./loyalty";
import { matchPictures } from "./matchPictures";
import { myBets } from "./myBets";
import { nationalEid } from "./nationalEid";
import { nft } from "./nft";
import { notices } from "./notices";
import { permissibleOdds } from "./permissibleOdds";
import { players } from "./players";
import { queries } from "./queries";
import { racing } from "./racing";
import { recaptcha } from "./recaptcha";
import { registration } from "./registration";
import { responsibleGaming } from "./responsibleGaming";
import { results } from "./results";
import { rewards } from "./rewards";
import { search } from "./search";
import { session } from "./session";
import { settingsSwitch } from "./settingsSwitch";
import { siteContent } from "./siteContent";
import { sport } from "./sport";
import { statistics } from "./statistics";
import { streams } from "./streams";
import { verification } from "./verification";
import { wallet } from "./wallet";
import { web } from "./web";

/** A feature adds its commands, sources and HTTP paths to a new world. */
export type Feature = (world: World) => void;

/**
 * A new feature needs an entry here besides its import, or walking this array won't install it.
 * The position counts as well: whoever calls the entries in order sets up session first and the
 * two switches last. Before moving one, look at what it reads from the world while it is being set
 * up, as opposed to later, inside its commands.
 */
export const allFeatures: readonly Feature[] = [
  session,
  queries,
  currencies,
  permissibleOdds,
  sport,
  streams,
  insights,
  matchPictures,
  gamePage,
  statistics,
  players,
  nationalEid,
  siteContent,
  content,
  betslip,
  myBets,
  featured,
  home,
  homeButtons,
  notices,
  casino,
  wallet,
  registration,
  racing,
  search,
  results,
  favorites,
  rewards,
  responsibleGaming,
  account,
  verification,
  loyalty,
  achievements,
  nft,
  chat,
  appUpdate,
  web,
  recaptcha,
  faultSwitch,
  settingsSwitch,
];
