/*
 * Turns push messages into toasts and page openings. A tap on a toast and a message opened from
 * outside take the same path through `open`, which passes the message to the link controller.
 * There it competes with links: it waits for the open app, and a newer one may replace it. Only
 * when its turn comes is the target worked out, from `href` first and the named route second.
 */
import { pushValues } from "@/core/brand/pushValues";
import { reportError } from "@/core/diagnostics/reportError";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { httpGetJson } from "@/core/http/httpGetJson";
import { handleAppLink } from "@/core/links/handleAppLink";
import { isWebAddress } from "@/core/links/isWebAddress";
import { linkPlace } from "@/core/links/linkTargets";
import { translate } from "@/core/localization/translate";
import { requireLogin } from "@/core/navigation/requireLogin";
import type { PushMessage } from "@/core/platform/PushListener";
import type { watchPushMessages } from "@/core/platform/pushMessages";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { DeepLinkController } from "./DeepLinkController";
import { findPushRoute, isRouteForPlayers, openPushRoute } from "./pushRoutes";

const toastDuration = 7000;

type PushData = PushMessage["data"];

/**
 * Shows push messages that arrive while the app is open, and opens the page that a tapped one points to.
 */
export class PushMessageService extends ChangeNotifier {
  /**
   * The `Pick` types ask only for what is used, so a plain object such as `{ playerId: "" }` will
   * do as a session.
   */
  constructor(
    private readonly watchMessages: typeof watchPushMessages,
    private readonly links: Pick<DeepLinkController, "follow">,
    private readonly session: Pick<UserSessionController, "playerId">,
  ) {
    super();
  }

  /** Called again for each new window of the app: a message may have opened it. */
  start() {
    this.own(
      this.watchMessages({
        onArrived: (message) => this.show(message),
        onOpened: (message) => this.open(message),
      }),
      "messages",
    );
  }

  show(message: PushMessage) {
    const { title, body, data } = message;
    // Passes on the same object at each tap. `follow` compares origins by identity, so a quick
    // second tap on this toast is ignored, while another message with equal words isn't.
    const onTap = () => this.open(message);
    showToast(body, { type: "push", title, duration: toastDuration, onTap, data });
  }

  private open(message: PushMessage) {
    const { data } = message;
    // Returns before `follow`, because even a message that leads nowhere would there displace a
    // waiting link and close an open login prompt.
    if (Object.keys(data).length === 0) return;
    const lead = () => this.lead(data);
    // The reminder returns its disposer, so the next link or message can close it. `void` makes
    // the other branch return nothing to dispose of.
    this.links.follow(message, () =>
      pushValues.remindsOfRestrictions ? remindOfRestrictions(lead) : void lead(),
    );
  }

  private lead(data: PushData) {
    // `href` beats the route: with `results/` next to the route `deposit`, the results open, even
    // for a guest.
    if (data.href !== undefined) return handleAppLink(data.href);
    const route = findPushRoute(data.notification_routes);
    if (!route) return;
    const go = () => {
      // Sits inside `go`, so a tap is reported only once the route really opens, after the login
      // if one is needed.
      reportTap(data.track_url);
      openPushRoute(route, data);
    };
    if (!isRouteForPlayers(route) || currentUserId()) go();
    // The remembered player's login may still be restored. Other guests stay where they are.
    else if (this.session.playerId) requireLogin(go, linkPlace);
  }
}

function remindOfRestrictions(goOn: () => void): Disposer {
  return showAlert(translate("NOTIFICATIONS.RESTRICTION.POP_UP.TITLE"), {
    subtitle: translate("NOTIFICATIONS.RESTRICTION.POP_UP.DESCRIPTION"),
    primaryAction: {
      label: translate("NOTIFICATIONS.RESTRICTION.POP_UP.BUTTON.CONFIRM"),
      style: "ok",
      onPressed: goOn,
    },
  });
}

/**
 * The request isn't awaited, so the page opens without delay, and a failure is merely reported.
 * Addresses that aren't web addresses are skipped.
 */
function reportTap(address = "") {
  if (!pushValues.reportsTaps || !isWebAddress(address)) return;
  httpGetJson(address).catch((error) => reportError(error, "tapped message"));
}
