import { brandValues } from "@/core/brand/brandValues";
import { isUserVerified } from "./isUserVerified";

/** Whether the player has to prove who they are before the games that ask for it. */
export const needsGameVerification = (): boolean =>
  brandValues.verifiesCasinoPlayers && isUserVerified() === false;
