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

/** How players prove who they are. Each way is a part of its own. */
export class VerificationController extends ChangeNotifier {
  readonly documents: VerificationDocuments;
  readonly providers: VerificationProviders;
  private readonly reminder: VerificationReminder;
  private readonly notices: IdentityStatusNotices;

  constructor(
    readonly backend: Backend,
    readonly session: Session,
    /** Some brands take no documents from players who haven't told all about themselves. */
    readonly isPersonalInfoIncomplete: () => boolean,
    /** The check by camera has pages of its own, which may be opened from anywhere. */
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
