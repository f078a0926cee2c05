import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { AutoCashOutController } from "@/features/my_bets/cash_out/AutoCashOutController";
import { MyBetsController } from "@/features/my_bets/MyBetsController";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** The player's bets, and what can be done with them. */
export function registerMyBets(services: ServiceLocator) {
  const create = () =>
    new MyBetsController(services.get(CorvexSocket), services.get(CmsSettingsService));
  services.registerLazy(MyBetsController, create);
  services.registerLazy(
    AutoCashOutController,
    () => new AutoCashOutController(services.get(CorvexSocket), services.get(MyBetsController)),
  );
}

export const myBetsRows: readonly RootRow[] = [
  row({
    type: MyBetsController,
    // It learns from their first answers under which ids the session's subscriptions bring news.
    when: "eager",
    follows: [UserSettingsController],
    update: (myBets, find) => myBets.followSettings(find(UserSettingsController)),
  }),
  row({ type: AutoCashOutController, when: "lazy" }),
];
