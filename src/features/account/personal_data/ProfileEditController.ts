/*
 * Holds a player's personal data as an editable form and carries their changes to the backend.
 * Session and client info feed rebuildRows, which fills a single form model; the profile and the
 * Telegram id are saved through separate requests, each with its own busy flag. After a profile
 * save, the sent values are held in the form until the outcome is known, then a reload fetches the
 * stored profile. start() has to run before the profile events it follows can build any rows, and
 * a logout drops the form and pending work.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CorvexSession } from "@/core/backend/CorvexSession";
import { buildMobileKeyValidation } from "@/core/backend/mobileKey";
import type { JsonObject } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { type OrderOutcome, toOrderOutcome } from "@/core/backend/toOrderOutcome";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showFailure } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import {
  buildGetClientInfoRequest,
  type ClientAdditionalInfo,
  readClientAdditionalInfo,
} from "@/core/session/ClientAdditionalInfo";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { isSameList } from "@/core/state/isSameList";
import { after } from "@/core/time/timers";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { buildPersonalInfoRows } from "./buildPersonalInfoRows";
import { ContactVerification } from "./ContactVerification";
import { PersonalInfoFormModel } from "./PersonalInfoFormModel";

const textOf = (name: string) => translate(`USER.USER_PAGE.PERSONAL_INFORMATION.${name}`);

/**
 * The password is spread in last, so it wins over a password key in userInfo.
 */
const buildUpdateUserRequest = (userInfo: JsonObject, password: string) => ({
  command: "update_user",
  params: { user_info: { ...userInfo, password } },
  rid: "UPDATE_USER_PROVIDER",
});

const buildUpdateTelegramIdRequest = (id: string) => ({
  command: "update_client_info",
  params: { telegram_id: id },
  rid: "UPDATE_TELEGRAM_ID",
});

/** In ms, until the profile shows a change that the backend has accepted. */
const reloadPause = 2000;

/**
 * A function, not a constant, so that the site configuration is read at each call.
 */
const asksForTelegramId = (): boolean =>
  siteConfig().options.userProfileSettings.personalInformation.values.telegramId.enabled;

/**
 * Narrowed to the members used here, so a plain object with just these can stand in for the
 * session, as in the form's test.
 */
type Session = Pick<
  UserSessionController,
  | "follow"
  | "addListener"
  | "profile"
  | "isProfileLoaded"
  | "childRegions"
  | "reloadUserInfo"
  | "reloadPersonalData"
>;

/** The player's personal data, and their changes to it. */
export class ProfileEditController extends ChangeNotifier {
  /** Unset until the profile has loaded. */
  rows?: PersonalInfoFormModel;
  /**
   * True from the moment of saving, so it also covers the time in which the player is asked to
   * confirm.
   */
  isSaving = false;
  isSavingTelegramId = false;
  readonly email: ContactVerification;
  readonly phone: ContactVerification;
  private readonly info: BackendResource<ClientAdditionalInfo | undefined>;
  /** The data that the rows were last built from, to detect changes. */
  private sources: readonly unknown[] = [];
  /** True from a save until the profile is reloaded. */
  private isProfileOld = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Session,
    private readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">,
    private readonly findSession: () => CorvexSession | undefined,
  ) {
    super();
    const refresh = () => session.reloadUserInfo();
    this.email = new ContactVerification(backend, "email", refresh);
    this.phone = new ContactVerification(backend, "phone", refresh);
    // An answer without details is read as an empty object, so the reader still gets something to
    // read from.
    this.info = new BackendResource<ClientAdditionalInfo | undefined>(
      backend,
      buildGetClientInfoRequest(),
      ({ data }) => readClientAdditionalInfo(data.details ?? {}, "details"),
      undefined,
    );
    this.include(this.email, this.phone, this.info);
  }

  /** Whether all rows have loaded, or failed to. */
  get isReady() {
    // A failed request counts as known, otherwise the page would wait forever for a Telegram id.
    // If the site doesn't show that id, the rows alone decide.
    const isInfoKnown = this.info.value !== undefined || this.info.status === "error";
    return this.rows !== undefined && (isInfoKnown || !asksForTelegramId());
  }

  /**
   * Subscribes to the sources of the rows; the constructor doesn't, so no rows appear before this
   * call. Listening to both matters because the profile and the client info arrive independently,
   * in either order.
   */
  start() {
    this.own(this.info.addListener(() => this.rebuildRows()));
    this.own(this.session.addListener(() => this.rebuildRows()));
    this.own(
      this.session.follow({ onProfile: () => this.onProfile(), onLogout: () => this.forget() }),
    );
  }

  /** Call it while the page is open. Returns a disposer. */
  readonly watch = (): Disposer => {
    this.session.reloadPersonalData();
    // The client info is watched only for the sake of the Telegram row, so sites without that row
    // skip it.
    const stopWatching = asksForTelegramId() ? this.info.watch() : undefined;
    return () => {
      stopWatching?.();
      // Looks the form up when the page closes, not when it opens: the rows may have loaded, or
      // gone with a logout, in between.
      this.rows?.leave();
    };
  };

  sendEmailCode(email?: string) {
    this.email.sendCode(email);
  }

  sendPhoneCode(phone?: string) {
    const session = this.findSession();
    // The validation has to go out before the code request below. It needs the session's sid, so
    // without a session it is skipped and the code is still requested.
    if (session && siteConfig().partner.useRecaptchaKey.enabled) {
      this.backend.send(buildMobileKeyValidation(session.sid));
    }
    this.phone.sendCode(phone);
  }

  saveTelegramId(id: string) {
    // An empty id is never sent, and a second tap while a request is running does nothing.
    if (!id || this.isSavingTelegramId) return;
    this.setSavingTelegramId(true);
    const take = (outcome: RequestOutcome) => {
      this.setSavingTelegramId(false);
      if (outcome.status === "answered") {
        showAlert(textOf("TELEGRAM_ID.SAVE.SUCCESS"), { style: "constructive" });
      } else {
        showFailure(outcome);
      }
      // Runs after a failure too, so that the row follows what the backend holds and not what was
      // typed.
      this.info.refresh();
    };
    this.own(this.backend.request(buildUpdateTelegramIdRequest(id), take), "telegram");
  }

  /** Saves the changes, if they're all valid. */
  saveProfile() {
    const form = this.rows;
    if (!form || this.isSaving || !form.validateChanged()) return;
    // Built before the confirmation, so the changes and the password are those at the time of
    // saving, even if the form is edited while the player confirms.
    const request = buildUpdateUserRequest(form.changedUserInfo(), form.password);
    // Each way out of a save has to settle the held values: takeSent once accepted, forgetSent if
    // refused or cancelled. With an unknown outcome they stay held and the reload has to show what
    // was stored.
    form.holdSent();
    // Set before the confirmation starts, so that a second tap meanwhile can't start another save.
    this.setSaving(true);
    const send = () =>
      this.own(
        this.backend.request(request, (outcome) => this.onSaved(form, toOrderOutcome(outcome))),
        "save",
      );
    const giveUp = () => {
      form.forgetSent();
      this.setSaving(false);
    };
    // The request goes out only when the service runs send; if the player cancels, giveUp makes
    // the form ready for another try.
    this.confirmations.runWithActionConfirmation(send, { onCancel: giveUp });
  }

  /**
   * Gets the form that was sent and not this.rows, so the outcome reaches the model that holds the
   * sent values.
   */
  private onSaved(form: PersonalInfoFormModel, outcome: OrderOutcome) {
    this.setSaving(false);
    if (outcome.status === "accepted") {
      form.takeSent();
      this.reloadAfter(reloadPause);
      showAlert(textOf("SUCCESS_DIALOG_TITLE"), { style: "constructive" });
    } else if (outcome.status === "unknown") {
      // Nobody knows whether the change was stored, so there is no point in the pause: the reload
      // is what tells.
      this.reloadAfter(0);
      showAlert(textOf("UNKNOWN_TITLE"), {
        subtitle: textOf("UNKNOWN_MESSAGE"),
        result: { outcome: "pending" },
      });
    } else {
      form.forgetSent();
      // An empty error text also falls back to the default message, so the alert is never blank.
      const { errorText } = outcome.answer;
      showAlert(errorText || translate("CORVEX_ERRORS.DEFAULT"), {
        style: "destructive",
        isError: true,
      });
    }
  }

  private reloadAfter(ms: number) {
    this.isProfileOld = true;
    const reload = () => {
      // Cleared before the reload is requested, so that the profile it brings counts as current in
      // onProfile.
      this.isProfileOld = false;
      this.session.reloadUserInfo();
    };
    this.own(after(ms, reload), "reload");
  }

  /**
   * Rows are rebuilt first, so that trustRows applies to the new values. It is skipped during a
   * save and until the reload starts, since a profile that arrives then may still lack the change.
   */
  private onProfile() {
    this.rebuildRows();
    this.info.refresh();
    if (!this.isSaving && !this.isProfileOld) this.rows?.trustRows();
  }

  /** The session also notifies on each change of the balance: skip those that don't concern the rows. */
  private rebuildRows() {
    const { session, info } = this;
    if (!session.isProfileLoaded) return;
    const { profile, childRegions: regions } = session;
    // Each input of the rows must be listed here: a change in one that isn't would leave the old
    // rows on screen.
    const sources = [profile.personal, profile.verification, regions, info.value];
    if (this.rows && isSameList(sources, this.sources)) return;
    this.sources = sources;
    const rows = buildPersonalInfoRows({ profile, regions, info: info.value, controller: this });
    // The model object is kept and only gets new rows, so components and a running save that hold
    // it stay connected to it.
    if (this.rows) this.rows.setRows(rows);
    else this.rows = new PersonalInfoFormModel(rows);
    this.notify();
  }

  /**
   * Releases the pending requests and the reload first, then resets by hand the flags that their
   * callbacks would have cleared. Emptying sources along with the rows makes the next login build
   * them afresh.
   */
  private forget() {
    this.disposeOwned("save", "telegram", "reload");
    this.rows = undefined;
    this.sources = [];
    this.isProfileOld = false;
    this.isSavingTelegramId = false;
    for (const kept of [this.email, this.phone, this.info]) kept.clear();
    this.setSaving(false);
  }

  private setSavingTelegramId(next: boolean) {
    this.isSavingTelegramId = next;
    this.notify();
  }

  private setSaving(next: boolean) {
    this.isSaving = next;
    this.notify();
  }
}
