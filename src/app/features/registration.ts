/*
 * Registers the controllers for opening an account, for the checks and lookups on the way, and for
 * recovering access. The socket is looked up once, as register starts, and shared by nearly all of
 * them. RegistrationController draws the most together: it gets the account opening, the text
 * message codes and five helpers from the services. Some of these belong to the player feature, so
 * both features must be registered before the page is opened.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { AccountLinkVerificationController } from "@/features/auth/account_link/AccountLinkVerificationController";
import { SmsController } from "@/features/auth/codes/SmsController";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WalletConnectController } from "@/features/auth/wallet_login/WalletConnectController";
import { AccountOpening } from "@/features/registration/account/AccountOpening";
import { CpfCheckController } from "@/features/registration/checks/CpfCheckController";
import { ExistingAccountController } from "@/features/registration/checks/ExistingAccountController";
import { PersonalIdCheckController } from "@/features/registration/checks/PersonalIdCheckController";
import { KycProcessController } from "@/features/registration/kyc/KycProcessController";
import { AddressLookupController } from "@/features/registration/lookups/AddressLookupController";
import { DocumentScanController } from "@/features/registration/lookups/DocumentScanController";
import { RegistrationController } from "@/features/registration/page/RegistrationController";
import { ForgotPasswordController } from "@/features/registration/recovery/ForgotPasswordController";
import { RemindUsernameController } from "@/features/registration/recovery/RemindUsernameController";
import { ResetPasswordViaSmsController } from "@/features/registration/recovery/ResetPasswordViaSmsController";
import { UnblockAccountController } from "@/features/registration/recovery/UnblockAccountController";
import { registrationRoutes } from "@/features/registration/routes";
import ar from "@/features/registration/texts/ar.json";
import de from "@/features/registration/texts/de.json";
import en from "@/features/registration/texts/en.json";
import { BankRegistrationController } from "@/features/registration/web/BankRegistrationController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Registration, forgotten passwords and usernames, and blocked accounts. */
export const registration: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    // The session and the preferences are looked up on creation. Its row is eager, so that
    // creation can come early, and both must be registered by then.
    services.registerLazy(
      AccountOpening,
      () =>
        new AccountOpening(socket, services.get(UserSessionController), services.get(Preferences)),
    );
    // The helpers in the list are registered further down, which works because the lookups wait
    // until this function runs. Creating this controller therefore asks for all five helpers as
    // well. The socket's session is passed as a function, so the controller reads the current one
    // and not the one from its creation.
    services.registerLazy(
      RegistrationController,
      () =>
        new RegistrationController(
          socket,
          services.get(AccountOpening),
          services.get(SmsController),
          () => socket.session,
          [
            services.get(PersonalIdCheckController),
            services.get(CpfCheckController),
            services.get(ExistingAccountController),
            services.get(DocumentScanController),
            services.get(WalletConnectController),
          ],
        ),
    );
    // Gets a function in place of the controller for verifying account links. That controller is
    // registered as a factory, and the services are asked for it at each call, not when this check
    // is created.
    services.registerLazy(
      PersonalIdCheckController,
      () =>
        new PersonalIdCheckController(socket, () =>
          services.get(AccountLinkVerificationController),
        ),
    );
    services.registerLazy(CpfCheckController, () => new CpfCheckController(socket));
    // Has no row, unlike the other checks. RegistrationController gets it from the services as one
    // of its helpers.
    services.registerLazy(ExistingAccountController, () => new ExistingAccountController(socket));
    services.registerLazy(DocumentScanController, () => new DocumentScanController(socket));
    // The one controller here that takes no socket: it works from the preferences and the session.
    services.registerLazy(
      BankRegistrationController,
      () =>
        new BankRegistrationController(
          services.get(Preferences),
          services.get(UserSessionController),
        ),
    );
    // Address lookup and the KYC process below are registered as factories and have no rows, so
    // the code that uses them gets them from the services.
    services.registerFactory(AddressLookupController, () => new AddressLookupController(socket));
    services.registerFactory(KycProcessController, () => new KycProcessController(socket));
    // Reminding of a username and unblocking an account need just the socket, so they don't depend
    // on the player's session being registered.
    services.registerLazy(RemindUsernameController, () => new RemindUsernameController(socket));
    services.registerLazy(UnblockAccountController, () => new UnblockAccountController(socket));
    // The confirmation service comes from the player feature, where it is registered without a
    // row, so this lookup is how the controller reaches it.
    services.registerLazy(
      ForgotPasswordController,
      () => new ForgotPasswordController(socket, services.get(ActionConfirmationService)),
    );
    // Looks up the same SmsController registration as RegistrationController above, so a change to
    // that controller concerns both registering and resetting a password.
    services.registerLazy(
      ResetPasswordViaSmsController,
      () => new ResetPasswordViaSmsController(socket, services.get(SmsController)),
    );
  },
  rows: [
    // Eager, to see every login, also one right after a restart of the app.
    row({ type: AccountOpening, when: "eager" }),
    row({ type: RegistrationController, when: "lazy" }),
    row({ type: PersonalIdCheckController, when: "lazy" }),
    row({ type: CpfCheckController, when: "lazy" }),
    row({ type: DocumentScanController, when: "lazy" }),
    row({ type: BankRegistrationController, when: "lazy" }),
    row({ type: RemindUsernameController, when: "lazy" }),
    row({ type: UnblockAccountController, when: "lazy" }),
    row({ type: ForgotPasswordController, when: "lazy" }),
    row({ type: ResetPasswordViaSmsController, when: "lazy" }),
  ],
  routes: registrationRoutes,
  texts: {
    en,
    // German and Arabic texts are given as functions and read when called, while the English ones
    // are handed over directly.
    de: () => de,
    ar: () => ar,
  },
};
