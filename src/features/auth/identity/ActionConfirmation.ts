/*
 * Asks the backend about one identity check, again and again, until it is confirmed, refused,
 * cancelled or cut short by a logout. A waiting alert comes first, together with the first
 * request. An unconfirmed answer with a usable address leads to another request after a pause, and
 * the first such answer also opens the provider's page. Confirmed or not, the result passes
 * through `end`, which disposes of everything and then reports to `onEnd`.
 */
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { type AlertRequest, alertQueue } from "@/core/feedback/AlertQueue";
import { presentAlert, showAlert } from "@/core/feedback/showAlert";
import { isWebAddress } from "@/core/links/isWebAddress";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "../UserSessionController";

const pause = 10_000;

const screen = "facial_verification";

/** One identity check. It polls the backend for the result. */
export class ActionConfirmation extends ChangeNotifier {
  private hasOpenedPage = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    private readonly request: Command,
    private readonly onEnd: (isConfirmed: boolean) => void,
  ) {
    super();
  }

  start() {
    this.own(this.session.follow({ onLogout: () => this.end(false) }));
    this.showWaiting();
    this.ask();
  }

  /** Closes its alert and page, too. */
  end(isConfirmed: boolean) {
    // Cancel, a logout and an answer can all lead here. The first one wins, so `onEnd` is called
    // at most once, and not at all after a plain `dispose`.
    if (this.isDisposed) return;
    // Releases the alert, page, timer and request before `onEnd`, whose action may show something
    // of its own.
    this.dispose();
    this.onEnd(isConfirmed);
  }

  private ask() {
    this.own(
      this.backend.request(this.request, (outcome) => this.onOutcome(outcome)),
      "request",
    );
  }

  private onOutcome(outcome: RequestOutcome) {
    // Connections drop while the phone is busy with its camera: that's no refusal, so go on.
    if (outcome.status === "lost" || outcome.status === "notSent") return this.askLater();
    const { answer } = outcome;
    if (answer.error) return this.fail(answer.errorText);
    // The capitalised key counts only if the first one is absent: `isConfirmed: false` with
    // `IsConfirmed: true` stays false, and polling goes on.
    const isConfirmed =
      readJsonPath(answer, ["details", "isConfirmed"], "boolean") ??
      readJsonPath(answer, ["details", "IsConfirmed"], "boolean");
    if (isConfirmed) return this.end(true);
    const url = readJsonPath(answer, ["details", "ConfirmationUrl"], "text") ?? "";
    if (!isWebAddress(url)) return this.fail(translate("CORVEX_ERRORS.DEFAULT"));
    if (!this.hasOpenedPage) this.openConfirmationPage(url);
    this.askLater();
  }

  private askLater() {
    // Shares the "request" key with `ask`, so that the timer and the request take turns in one
    // slot.
    this.own(
      after(pause, () => this.ask()),
      "request",
    );
  }

  /** Alerts cover all pages, so this one closes before the page opens, and returns after it. */
  private showWaiting() {
    const alert: AlertRequest = {
      testID: "ActionConfirmation",
      title: translate("SIGNICATOR.MODAL.TITLE"),
      result: { outcome: "pending" },
      actions: [
        {
          label: translate("SIGNICATOR.MODAL.BUTTON.CANCEL"),
          style: "cancel",
          onPressed: () => this.end(false),
        },
      ],
    };
    presentAlert(alert);
    this.own(() => alertQueue.close(alert), "shown");
  }

  private async openConfirmationPage(url: string) {
    // Never reset, so later answers with an address don't bring back a page that the player has
    // closed.
    this.hasOpenedPage = true;
    analyticsTracker.trackScreenView(screen);
    this.own(() => closePage("AppWebPage"), "shown");
    await openPage("AppWebPage", { title: translate("SIGNICATOR.MODAL.TITLE"), url });
    // The check may have ended while the page was open. Then there is no cancel to track and no
    // alert to show.
    if (this.isDisposed) return;
    // Goes on polling: the player may have finished the check before closing the page, and only the
    // backend knows.
    analyticsTracker.trackClick({
      id: `${screen}_cancel_btn`,
      name: "Facial Verification Cancel",
      type: "Button",
      screen: { name: screen },
      destination: { id: "withdrawal_", name: "withdrawal_" },
    });
    this.showWaiting();
  }

  private fail(text: string) {
    this.end(false);
    showAlert(translate("FACIAL_VERIFICATION.ERROR.TITLE"), {
      subtitle: text,
      style: "destructive",
      isError: true,
    });
  }
}
