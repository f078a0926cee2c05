/*
 * Registers the session and the services around it: login aids, passcode, codes, reminders, push
 * token and the watch over connectivity. The socket and the preferences are looked up as register
 * starts, while the session is looked up through a function, since it is registered here too.
 * Platform functions such as biometrics and the secure store are passed in from here. When the
 * connectivity watcher calls for a reconnect, the main socket is renewed first, then the other
 * feeds, and then failed web requests get their signal.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { FeatureFlagService } from "@/core/config/FeatureFlagService";
import { reconnects } from "@/core/http/reconnects";
import * as biometrics from "@/core/platform/biometrics";
import { watchConnectivity } from "@/core/platform/connectivity";
import { pairWithWallet } from "@/core/platform/cryptoWallet";
import { openAppSettings } from "@/core/platform/openAppSettings";
import { Preferences } from "@/core/platform/Preferences";
import { watchPushToken } from "@/core/platform/pushMessages";
import * as secureStore from "@/core/platform/secureStore";
import { AccountLinkVerificationController } from "@/features/auth/account_link/AccountLinkVerificationController";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { ConfirmationTypesController } from "@/features/auth/codes/ConfirmationTypesController";
import { SmsController } from "@/features/auth/codes/SmsController";
import { TwoFactorController } from "@/features/auth/codes/TwoFactorController";
import { showLowBalanceDialog } from "@/features/auth/components/showLowBalanceDialog";
import { ExternalAuthService } from "@/features/auth/eid/ExternalAuthService";
import { NationalEidService } from "@/features/auth/eid/NationalEidService";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { PlayerFlagsController } from "@/features/auth/PlayerFlagsController";
import { PushTokenController } from "@/features/auth/PushTokenController";
import { LocalAuthService } from "@/features/auth/passcode/LocalAuthService";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { SavedPasscode } from "@/features/auth/passcode/SavedPasscode";
import { LowBalanceReminder } from "@/features/auth/reminders/LowBalanceReminder";
import { authRoutes } from "@/features/auth/routes";
import { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import ar from "@/features/auth/texts/ar.json";
import de from "@/features/auth/texts/de.json";
import en from "@/features/auth/texts/en.json";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WalletConnectController } from "@/features/auth/wallet_login/WalletConnectController";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { row } from "../RootControllers";
import { reconnectFeeds } from "./backend";
import type { Feature } from "./Feature";

/** The session: login, passcode, second factor, and whether the phone is online. */
export const player: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const preferences = services.get(Preferences);
    // UserSessionController isn't registered until a few lines below, so this must stay a
    // function. The creating functions call it when they run.
    const session = () => services.get(UserSessionController);
    // One object shared by the session and NationalEidService. The session id is read from the
    // socket at each call, so a renewed session is noticed, and the result is undefined while the
    // socket has no session.
    const externalAuth = new ExternalAuthService(() => socket.session?.sid);
    // The reset is wrapped in an arrow function so that it is called as a method of the socket.
    // Passing socket.resetSession bare would lose its "this".
    services.registerLazy(
      UserSessionController,
      () =>
        new UserSessionController(
          socket,
          preferences,
          secureStore,
          () => socket.resetSession(),
          externalAuth,
        ),
    );
    // Receives the same externalAuth as the session above. A second instance here would split
    // whatever state the two share through it.
    services.registerLazy(
      NationalEidService,
      () => new NationalEidService(externalAuth, session(), preferences),
    );
    // The stored passcode and the local authentication are created along with this controller and
    // aren't registered, so it is their one owner. Both use the same preferences as the
    // controller.
    services.registerLazy(
      PasscodeController,
      () =>
        new PasscodeController(
          socket,
          preferences,
          new SavedPasscode(secureStore, preferences),
          new LocalAuthService(biometrics, openAppSettings, preferences),
          session(),
        ),
    );
    services.registerLazy(
      PlayerFlagsController,
      () => new PlayerFlagsController(session(), services.get(FeatureFlagService)),
    );
    // Takes the watching function itself, not its result, so watching starts when the controller
    // calls it.
    services.registerLazy(
      PushTokenController,
      () => new PushTokenController(socket, session(), watchPushToken),
    );
    // The dialog is passed in as a function, which leaves it to the reminder when to show it.
    services.registerLazy(
      LowBalanceReminder,
      () => new LowBalanceReminder(socket, session(), preferences, showLowBalanceDialog),
    );
    services.registerLazy(
      ChildSessionController,
      () => new ChildSessionController(socket, session()),
    );
    services.registerLazy(
      TermsAndConditionsService,
      () => new TermsAndConditionsService(socket, session()),
    );
    // A factory, and without a row. The registration feature looks it up through a function for
    // the check of personal ids.
    services.registerFactory(
      AccountLinkVerificationController,
      () => new AccountLinkVerificationController(socket),
    );
    services.registerLazy(SmsController, () => new SmsController(socket));
    // The value of socket.sessionUid is read once, when the controller is created. It is passed as
    // it stands then, unlike the session id above, which is read through a function.
    services.registerLazy(
      TwoFactorController,
      () => new TwoFactorController(socket, socket.sessionUid, session()),
    );
    services.registerLazy(
      ConfirmationTypesController,
      () => new ConfirmationTypesController(socket, session()),
    );
    // Has no row here. Other features, such as those for NFT rewards and forgotten passwords, get
    // it from the services.
    services.registerLazy(
      ActionConfirmationService,
      () => new ActionConfirmationService(socket, session()),
    );
    // The step of pairing with a wallet is handed over as a function. Registration also uses this
    // controller, as one of its helpers.
    services.registerLazy(
      WalletConnectController,
      () => new WalletConnectController(socket, session(), pairWithWallet),
    );
    // Runs when the connectivity watcher asks for it. If the socket is connected after the first
    // two steps, all three happen; if not, the signal to web services is left out.
    const reconnect = () => {
      socket.renewAfterOutage();
      // Gets the services themselves, because the feeds are looked up there and not in this
      // feature.
      reconnectFeeds(services);
      // Web services may have failed even if the backend's connection has lived on.
      if (socket.isConnected) reconnects.add();
    };
    // Both arguments are functions: the first starts the watching, the second is what to do once a
    // reconnect is due.
    services.registerLazy(
      ConnectivityWatcher,
      () => new ConnectivityWatcher(watchConnectivity, reconnect),
    );
  },
  rows: [
    row({ type: UserSessionController, when: "eager" }),
    row({ type: NationalEidService, when: "eager" }),
    row({ type: PasscodeController, when: "eager" }),
    row({ type: PlayerFlagsController, when: "eager" }),
    row({ type: PushTokenController, when: "eager" }),
    row({ type: ConnectivityWatcher, when: "eager" }),
    row({ type: LowBalanceReminder, when: "eager" }),
    row({ type: ChildSessionController, when: "eager" }),
    row({ type: TermsAndConditionsService, when: "eager" }),
    row({ type: SmsController, when: "lazy" }),
    row({ type: TwoFactorController, when: "lazy" }),
    row({ type: ConfirmationTypesController, when: "lazy" }),
    row({ type: WalletConnectController, when: "lazy" }),
  ],
  routes: authRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
