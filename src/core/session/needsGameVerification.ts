import { brandValues } from "@/core/brand/brandValues";
import { currentUserId } from "./currentUserId";
import { isUserVerified } from "./isUserVerified";

/** Whether the player has to prove who they are before the games that ask for it. */
export const needsGameVerification = (): boolean =>
  brandValues.verifiesCasinoPlayers && currentUserId() !== "" && !isUserVerified();
