/*
 * Gathers cashback from the session's messages, shows it in one popup, and marks it as read at the
 * backend once that is closed. Each update is merged into `cashbacks`, and a list that isn't empty
 * waits for a free moment to open the popup. Closing it moves the ids to `told`, which keeps them
 * from being announced again while their requests are under way. A logout stops the requests and
 * clears all of this state.
 */
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import { showAlert } from "@/core/feedback/showAlert";
import { showMainNavigatorPopup } from "@/core/feedback/showMainNavigatorPopup";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { translate } from "@/core/localization/translate";
import { isInWebPage } from "@/core/navigation/isInWebPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { buildMarkNotificationReadRequest } from "../buildMarkNotificationReadRequest";
import { type CashbackNotification, readCashbackNotifications } from "./CashbackNotification";

/** Tells players of their cashback: all of it in one popup, and only once. */
export class UserNotificationsController extends ChangeNotifier {
  /** Cashback that the player hasn't been told of, in the order of its arrival. */
  cashbacks: readonly CashbackNotification[] = [];
  /**
   * True from the opening of the popup until it's closed or the player logs out. Cashback that
   * arrives meanwhile joins the list without a second popup.
   */
  private isShowing = false;
  /** Ids of cashback that the player has read. The backend may list it again until it's marked there. */
  private readonly told = new Set<string>();

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
  }

  start() {
    this.own(
      this.session.follow({
        onUpdate: ({ messages }) => messages && this.take(messages),
        onLogout: () => this.forget(),
      }),
    );
  }

  private take(messages: JsonObject) {
    // Updates are merged, not swapped in: an id that an update doesn't mention stays. With 7
    // listed, an update of 7 and 10 gives 7, 10, as a known id keeps its place in the map.
    const next = new Map(this.cashbacks.map((cashback) => [cashback.id, cashback]));
    for (const [id, cashback] of readCashbackNotifications(messages)) {
      if (cashback) next.set(id, cashback);
      else next.delete(id);
    }
    // Also drops entries that were read but whose requests are still unanswered, so they can't
    // open the popup again.
    this.setCashbacks([...next.values()].filter(({ id }) => !this.told.has(id)));
  }

  private setCashbacks(next: readonly CashbackNotification[]) {
    this.cashbacks = next;
    this.notify();
    // "dialog" stands first for the wait and then for the open popup. Without the check of
    // `isShowing`, a new wait would be registered under the name of the popup that is still open.
    if (next.length === 0 || this.isShowing) return;
    this.own(
      whenNoOverlay(() => this.show(), { isBusy: isInWebPage }),
      "dialog",
    );
  }

  private show() {
    // The list may have become empty during the wait, when the backend removed the messages.
    if (this.cashbacks.length === 0) return;
    this.isShowing = true;
    const dispose = showMainNavigatorPopup({
      title: translate("CASHBACK_NOTIFICATIONS.TITLE"),
      text: "",
      content: "cashback",
      onClosed: () => this.markAllRead(),
    });
    this.own(dispose, "dialog");
  }

  private markAllRead() {
    // Works on the list as it is at closing, so cashback that came in while the popup was open is
    // marked too.
    this.isShowing = false;
    for (const { id } of this.cashbacks) {
      // Noted before the request goes out: an update may list the id again before the answer
      // arrives.
      this.told.add(id);
      // Retried until answered: otherwise the same cashback would be announced again, and players would
      // take it for more.
      const request = () => buildMarkNotificationReadRequest(id);
      const dispose = requestUntilAnswered(this.backend, request, (outcome) => {
        if (outcome.status === "answered") {
          // Makes a new array, so the loop above goes on undisturbed over the one it began with.
          this.cashbacks = this.cashbacks.filter((other) => other.id !== id);
          this.notify();
        } else if (outcome.status === "refused") {
          showAlert(translate("CASHBACK_NOTIFICATIONS.ERROR"), {
            subtitle: outcome.answer.errorText,
            style: "destructive",
          });
        }
      });
      // Registered under the message's id, by which `forget` finds it.
      this.own(dispose, id);
    }
  }

  private forget() {
    // Has to come before `told` is cleared, since these ids are the names of the requests to stop.
    this.disposeOwned(...this.told);
    this.told.clear();
    this.disposeOwned("dialog");
    this.isShowing = false;
    this.cashbacks = [];
    this.notify();
  }
}
