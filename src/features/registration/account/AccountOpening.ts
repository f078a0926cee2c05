import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { Command, JsonObject } from "@/core/backend/protocol";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { registrationValues } from "@/core/brand/registrationValues";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { closeMainDrawer } from "@/core/navigation/closeDrawerAndPopToRoot";
import { closePage } from "@/core/navigation/closePage";
import { openLoginPage, resumeAfterLogin } from "@/core/navigation/loginPages";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { phoneAs } from "./buildRegisterRequest";
import { trackRegistrationSuccess, trackSignupCompleted } from "./registrationEvents";

type Session = Pick<
  UserSessionController,
  "expectNewcomer" | "loginWithCredentials" | "isLoading" | "addListener"
>;

interface Order {
  readonly command: Command;
  /** The form's values. They also log the player in afterwards. */
  readonly values: JsonObject;
  readonly onOpened: () => void;
  readonly onRefused: (answer: CustomCorvexAnswer) => void;
}

/** Shown if the request got no answer: the account may exist or not. */
const prompt = {
  title: "REGISTRATION.DOUBT.TITLE",
  question: "REGISTRATION.DOUBT.QUESTION",
  listName: "REGISTRATION.LOGIN.TEXT",
  openList: () => void openLoginPage(),
};

/** The backend's codes for how new players verify their contact details. */
const channels = { sms: 1, email: 2 };

/**
 * Opens an account, at most once, and logs the new player in. The result is shown even if the form has
 * been closed.
 */
export class AccountOpening extends ChangeNotifier {
  private request: MoneyRequest;

  constructor(
    private readonly backend: Backend,
    private readonly session: Session,
    private readonly preferences: Preferences,
  ) {
    super();
    this.request = this.createRequest();
  }

  start() {
    let isGuest = currentUserId() === "";
    this.own(
      this.session.addListener(() => {
        const wasGuest = isGuest;
        isGuest = currentUserId() === "";
        if (wasGuest && !isGuest) this.forgetNewcomer();
      }),
    );
  }

  get isUnderWay(): boolean {
    return this.request.isUnderWay;
  }

  /** Call it when somebody begins to fill in the form. */
  expectNewcomer() {
    this.session.expectNewcomer();
  }

  send(order: Order) {
    this.expectNewcomer();
    this.request.send(order.command, (outcome) => this.onOutcome(order, outcome));
  }

  /** After a login, an unanswered request no longer matters: the next newcomer is somebody else. */
  private forgetNewcomer() {
    this.preferences.save("NEWCOMER", this.newcomer + 1);
    this.request = this.createRequest();
    this.notify();
  }

  /**
   * Stands in for a player's id, which newcomers don't have: the number of logins on this phone so far.
   */
  private get newcomer(): number {
    return this.preferences.read("NEWCOMER", 0);
  }

  private createRequest(): MoneyRequest {
    const request = new MoneyRequest(this.backend, prompt, this.newcomer);
    this.own(() => request.dispose(), "request");
    request.addListener(() => this.notify());
    return request;
  }

  private onOutcome({ values, onOpened, onRefused }: Order, outcome: OrderOutcome) {
    if (outcome.status === "unknown") return;
    const { status, answer } = outcome;
    if (status === "notSent") return showRefusal(answer);
    if (status === "refused") return onRefused(answer);
    onOpened();
    closeMainDrawer();
    closePage("RegistrationPage");
    const userId = String(readJsonPath(answer, ["details", "uid"], "number") ?? "");
    if (mustProveAddress()) {
      showAlert(translate("REGISTRATION.REGISTRATION_SUCCESS.EMAIL_VERIFY_TITLE"), {
        subtitle: translate("REGISTRATION.REGISTRATION_SUCCESS.EMAIL_VERIFY_SUB_TITLE"),
        style: "constructive",
      });
    } else {
      this.welcomeOnceIn(userId);
      const password = String(values.password ?? "");
      const { loginType } = registrationValues;
      // The national eID has already identified the player, unless they gave up there.
      const extras = { loginType, isProven: Boolean(values.mitid_code) };
      this.session.loginWithCredentials(findLoginName(values), password, extras);
      this.watchLogin();
      trackRegistrationSuccess();
    }
    trackSignupCompleted(userId);
  }

  /** If the first login fails, says that the account exists all the same. */
  private watchLogin() {
    if (!this.session.isLoading) return;
    const dispose = this.own(
      this.session.addListener(() => {
        if (this.session.isLoading) return;
        dispose();
        if (currentUserId()) return;
        showAlert(translate("REGISTRATION.REGISTRATION_SUCCESS.LOG_IN_TITLE"), {
          subtitle: translate("REGISTRATION.REGISTRATION_SUCCESS.LOG_IN_SUB_TITLE"),
          style: "constructive",
        });
      }),
      "login",
    );
  }

  /**
   * Waits for the login, since the welcome page is for players only. A visit to the eID may come first.
   */
  private welcomeOnceIn(userId: string) {
    const { verify, deposit, profile } = siteConfig().features.reg2DepAlert;
    const dispose = this.own(
      this.session.addListener(() => {
        const playerId = currentUserId();
        if (!playerId) return;
        dispose();
        if (playerId !== userId) return;
        resumeAfterLogin();
        if (verify || deposit || profile) openPage("RegistrationSuccessScreen");
      }),
      "welcome",
    );
  }
}

function mustProveAddress(): boolean {
  const { skipsAddressProof, numbersDocuments } = registrationValues;
  const channel = numbersDocuments ? channels.sms : channels.email;
  return !skipsAddressProof && partnerConfig().verificationChannelTypes.includes(channel);
}

function findLoginName({ phone, email, username }: JsonObject): string {
  const { loginName } = registrationValues;
  return loginName === "email" ? String(email || username || "") : phoneAs(loginName, phone);
}
