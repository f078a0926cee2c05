import type { Backend } from "@/core/backend/Backend";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { VerificationDocuments } from "./documents/VerificationDocuments";
import { IdentityStatusNotices } from "./providers/IdentityStatusNotices";
import { VerificationProviders } from "./providers/VerificationProviders";
import { VerificationReminder } from "./providers/VerificationReminder";

type Session = Pick<
  UserSessionController,
  "follow" | "addListener" | "profile" | "isClientRestricted" | "reloadUserInfo"
>;

/**
 * Identity verification, by documents or on the providers' pages. Reminders and notices are parts of it,
 * too.
 */
export class VerificationController extends ChangeNotifier {
  readonly documents: VerificationDocuments;
  readonly providers: VerificationProviders;
  private readonly reminder: VerificationReminder;
  private readonly notices: IdentityStatusNotices;

  constructor(
    readonly backend: Backend,
    readonly session: Session,
    /** Some brands only accept documents once the player's personal data are complete. */
    readonly isPersonalInfoIncomplete: () => boolean,
    /** Whether the camera check of `IdentitySdkController` is running. No other check may start then. */
    readonly isCameraBusy: () => boolean = () => false,
  ) {
    super();
    this.documents = new VerificationDocuments(this);
    this.providers = new VerificationProviders(this);
    this.reminder = new VerificationReminder(this);
    this.notices = new IdentityStatusNotices(this);
    this.include(...this.parts);
  }

  private get parts() {
    return [this.documents, this.providers, this.reminder, this.notices];
  }

  start() {
    for (const part of this.parts) part.start();
  }
}
