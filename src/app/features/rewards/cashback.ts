/*
 * Sets up the controller that pays out cashback, along with its routes and texts.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CashBackCashOutController } from "@/features/rewards/cashback/CashBackCashOutController";
import { cashbackRoutes } from "@/features/rewards/cashback/routes";
import ar from "@/features/rewards/cashback/texts/ar.json";
import de from "@/features/rewards/cashback/texts/de.json";
import en from "@/features/rewards/cashback/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** The part of casino losses that players get back. */
export const cashback: Feature = {
  // The socket and the session are both looked up inside the builder, so this feature can be
  // registered before either of them. The row is lazy, so nothing is built until the cashout is
  // first needed.
  register(services) {
    services.registerLazy(
      CashBackCashOutController,
      () =>
        new CashBackCashOutController(
          services.get(CorvexSocket),
          services.get(UserSessionController),
        ),
    );
  },
  rows: [row({ type: CashBackCashOutController, when: "lazy" })],
  routes: cashbackRoutes,
  texts: { en, de: () => de, ar: () => ar },
};
