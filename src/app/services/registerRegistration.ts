/*
 * Registers five controllers for signing up and for getting back into an account, and lists the
 * same five as rows for the root. `registerRegistration` gives the locator a function that builds
 * each controller, so registering constructs none of them here. Those functions share one socket
 * and look up their other services when they run. A controller appears in both halves: the
 * registration says how to build it, the row adds when it is wanted.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { SmsController } from "@/features/auth/codes/SmsController";
import { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { RegistrationController } from "@/features/registration/page/RegistrationController";
import { ForgotPasswordController } from "@/features/registration/recovery/ForgotPasswordController";
import { RemindUsernameController } from "@/features/registration/recovery/RemindUsernameController";
import { ResetPasswordViaSmsController } from "@/features/registration/recovery/ResetPasswordViaSmsController";
import { UnblockAccountController } from "@/features/registration/recovery/UnblockAccountController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** New accounts, and the way back into old ones. */
export function registerRegistration(services: ServiceLocator) {
  // Fetched at once, not inside the builders, so the locator must already be able to supply the
  // socket when this function is called.
  const socket = services.get(CorvexSocket);
  // The session goes in as a function, so the controller reads the socket's session at the moment
  // it needs it. A value taken while building would go stale as soon as the socket got another
  // session.
  services.registerLazy(
    RegistrationController,
    () =>
      new RegistrationController(
        socket,
        services.get(UserSessionController),
        services.get(SmsController),
        () => socket.session,
        [],
      ),
  );
  services.registerLazy(RemindUsernameController, () => new RemindUsernameController(socket));
  services.registerLazy(UnblockAccountController, () => new UnblockAccountController(socket));
  services.registerLazy(
    ForgotPasswordController,
    () => new ForgotPasswordController(socket, services.get(ActionConfirmationService)),
  );
  services.registerLazy(
    ResetPasswordViaSmsController,
    () => new ResetPasswordViaSmsController(socket, services.get(SmsController)),
  );
}

export const registrationRows: readonly RootRow[] = [
  row({ type: RegistrationController, when: "lazy" }),
  row({ type: RemindUsernameController, when: "lazy" }),
  row({ type: UnblockAccountController, when: "lazy" }),
  row({ type: ForgotPasswordController, when: "lazy" }),
  row({ type: ResetPasswordViaSmsController, when: "lazy" }),
];
