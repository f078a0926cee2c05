/*
 * Registers the controller that withdraws NFT rewards and adds the feature's routes and texts. The
 * controller joins parts of other features: the session, the confirmation of actions and the
 * ordinary withdrawal.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NftRewardsWithdrawController } from "@/features/nft/NftRewardsWithdrawController";
import { nftRoutes } from "@/features/nft/routes";
import ar from "@/features/nft/texts/ar.json";
import de from "@/features/nft/texts/de.json";
import en from "@/features/nft/texts/en.json";
import { WithdrawalController } from "@/features/wallet/withdrawal/WithdrawalController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Points that players earn by playing, and exchange for NFTs or money. */
export const nft: Feature = {
  register(services) {
    // None of the four services is registered here. Looking them up inside the function lets this
    // feature register before the ones that own them, as long as those have registered by the time
    // the controller is created.
    services.registerLazy(
      NftRewardsWithdrawController,
      () =>
        new NftRewardsWithdrawController(
          services.get(CorvexSocket),
          services.get(UserSessionController),
          services.get(ActionConfirmationService),
          services.get(WithdrawalController),
        ),
    );
  },
  rows: [row({ type: NftRewardsWithdrawController, when: "lazy" })],
  routes: nftRoutes,
  texts: {
    en,
    // A function, unlike the English texts, so the German ones are read when it is called.
    de: () => de,
    ar: () => ar,
  },
};
