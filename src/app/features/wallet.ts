/*
 * Registers the controllers behind the wallet's pages and ties them to the routes, rows and texts.
 * Nearly all share the one backend socket that is looked up first, and fetch the session and each
 * other from services when they are built. Deposits and withdrawals meet in the payment page
 * controller, which both are given. What is registered lazily also has a row below; what is
 * registered as a factory has none.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { Preferences } from "@/core/platform/Preferences";
import { SmsController } from "@/features/auth/codes/SmsController";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { SectionPlaces } from "@/features/content/SectionPlaces";
import { DepositAllowance } from "@/features/responsible_gaming/reminders/DepositAllowance";
import { LimitsPopupController } from "@/features/responsible_gaming/reminders/LimitsPopupController";
import { BonusesController } from "@/features/rewards/BonusesController";
import { DepositController } from "@/features/wallet/deposit/DepositController";
import { BalanceDetailsController } from "@/features/wallet/history/BalanceDetailsController";
import { BalanceHistoryController } from "@/features/wallet/history/BalanceHistoryController";
import { NetBalanceHistoryController } from "@/features/wallet/history/NetBalanceHistoryController";
import { InvestBookController } from "@/features/wallet/invest/InvestBookController";
import { LendingMarketsController } from "@/features/wallet/lending/LendingMarketsController";
import { PaymentPageController } from "@/features/wallet/payment_page/PaymentPageController";
import { paymentSections } from "@/features/wallet/payments/paymentSections";
import { walletRoutes } from "@/features/wallet/routes";
import { MyWalletsController } from "@/features/wallet/saved_wallets/MyWalletsController";
import { ExchangePairsController } from "@/features/wallet/staking/rates/ExchangePairsController";
import { TokenAccountController } from "@/features/wallet/staking/rates/TokenAccountController";
import { StakingController } from "@/features/wallet/staking/StakingController";
import ar from "@/features/wallet/texts/ar.json";
import de from "@/features/wallet/texts/de.json";
import en from "@/features/wallet/texts/en.json";
import { TransferController } from "@/features/wallet/transfer/TransferController";
import { WithdrawalController } from "@/features/wallet/withdrawal/WithdrawalController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Deposits, withdrawals, transfers, their history, and investments. */
export const wallet: Feature = {
  register(services) {
    // Looked up while register runs, so the socket must be registered before this feature. The
    // callbacks below capture it.
    const socket = services.get(CorvexSocket);
    // PaymentPageController is registered further down, which works because the callback runs
    // after register has finished. Looking it up outside the callback would fail. The
    // DepositAllowance is made here and not registered, so it belongs to this controller alone.
    services.registerLazy(
      DepositController,
      () =>
        new DepositController(
          socket,
          services.get(CmsSettingsService),
          services.get(UserSessionController),
          services.get(PaymentPageController),
          {
            terms: services.get(TermsAndConditionsService),
            limits: services.get(LimitsPopupController),
            allowance: new DepositAllowance(socket),
            bonuses: services.get(BonusesController),
          },
        ),
    );
    // Gets the same kind of extras as deposits, in one object, but with SMS codes and action
    // confirmations in place of limits, allowance and bonuses.
    services.registerLazy(
      WithdrawalController,
      () =>
        new WithdrawalController(
          socket,
          services.get(CmsSettingsService),
          services.get(UserSessionController),
          services.get(PaymentPageController),
          {
            terms: services.get(TermsAndConditionsService),
            sms: services.get(SmsController),
            confirmations: services.get(ActionConfirmationService),
          },
        ),
    );
    services.registerLazy(
      BalanceHistoryController,
      () => new BalanceHistoryController(socket, services.get(UserSessionController)),
    );
    services.registerLazy(
      NetBalanceHistoryController,
      () => new NetBalanceHistoryController(socket, services.get(UserSessionController)),
    );
    // A factory, unlike the two histories above, and therefore without a row. A caller must not
    // count on getting the object that another caller got.
    services.registerFactory(
      BalanceDetailsController,
      () => new BalanceDetailsController(socket, services.get(UserSessionController)),
    );
    services.registerLazy(
      TransferController,
      () => new TransferController(socket, services.get(UserSessionController)),
    );
    services.registerLazy(
      MyWalletsController,
      () => new MyWalletsController(socket, services.get(UserSessionController)),
    );
    // The only controller here that is given Preferences, and it needs no socket. Deposits and
    // withdrawals both look it up, so a change to its constructor or registration affects both.
    services.registerLazy(
      PaymentPageController,
      () =>
        new PaymentPageController(services.get(Preferences), services.get(UserSessionController)),
    );
    services.registerLazy(
      InvestBookController,
      () => new InvestBookController(socket, services.get(UserSessionController)),
    );
    // SectionPlaces comes from the content feature and is not specific to payments. The last
    // argument goes to the registration, not to the constructor, and names this one, so code that
    // looks it up depends on the same name.
    services.registerFactory(
      SectionPlaces,
      () => new SectionPlaces(paymentSections, { main: "methods" }),
      "payments",
    );
    // Neither this controller nor the next takes anything from services, so they don't depend on a
    // login or the socket being there.
    services.registerFactory(LendingMarketsController, () => new LendingMarketsController());
    services.registerLazy(ExchangePairsController, () => new ExchangePairsController());
    // Besides the player's session it takes the ChildSessionController, which the auth feature
    // provides; no other controller here does.
    services.registerLazy(
      TokenAccountController,
      () =>
        new TokenAccountController(
          socket,
          services.get(UserSessionController),
          services.get(ChildSessionController),
        ),
    );
    services.registerLazy(
      StakingController,
      () => new StakingController(socket, services.get(UserSessionController)),
    );
  },
  rows: [
    row({ type: DepositController, when: "lazy" }),
    row({ type: WithdrawalController, when: "lazy" }),
    row({ type: BalanceHistoryController, when: "lazy" }),
    row({ type: NetBalanceHistoryController, when: "lazy" }),
    row({ type: TransferController, when: "lazy" }),
    row({ type: MyWalletsController, when: "lazy" }),
    // Eager: a payment page outside the app may have led the player back and started the app.
    row({ type: PaymentPageController, when: "eager" }),
    row({ type: InvestBookController, when: "lazy" }),
    row({ type: ExchangePairsController, when: "lazy" }),
    row({ type: TokenAccountController, when: "lazy" }),
    row({ type: StakingController, when: "lazy" }),
  ],
  routes: walletRoutes,
  texts: {
    en,
    // English is given as an object, the other languages as functions that return theirs. A new
    // language needs an import and a function here.
    de: () => de,
    ar: () => ar,
  },
};
