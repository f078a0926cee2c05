import { brandValues } from "@/core/brand/brandValues";
import { isUserVerified } from "./isUserVerified";

/** Whether the player still has to prove who they are before playing games that require it. */
export const needsGameVerification = (): boolean =>
  brandValues.verifiesCasinoPlayers && isUserVerified() === false;
