/*
 * Wires the player's bank accounts into the app, with a controller that gets the backend socket,
 * the user session and the service that confirms actions.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BankAccountsController } from "@/features/wallet/bank_accounts/BankAccountsController";
import ar from "@/features/wallet/bank_accounts/texts/ar.json";
import de from "@/features/wallet/bank_accounts/texts/de.json";
import en from "@/features/wallet/bank_accounts/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Bank accounts to which players withdraw. */
export const bankAccounts: Feature = {
  register(services) {
    // The three lookups wait until the controller is created, so those services may be registered
    // later than this feature. The row below must name the same type.
    services.registerLazy(
      BankAccountsController,
      () =>
        new BankAccountsController(
          services.get(CorvexSocket),
          services.get(UserSessionController),
          services.get(ActionConfirmationService),
        ),
    );
  },
  rows: [row({ type: BankAccountsController, when: "lazy" })],
  texts: { en, de: () => de, ar: () => ar },
};
