import { nftRoutes } from "@/features/nft/routes";
import ar from "@/features/nft/texts/ar.json";
import de from "@/features/nft/texts/de.json";
import en from "@/features/nft/texts/en.json";
import type { Feature } from "./Feature";

/** Reward points for collections and payouts. */
export const nft: Feature = {
  routes: nftRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
