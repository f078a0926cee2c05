import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { siteConfig } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { appGate } from "@/core/navigation/appGate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { navigator, watchRoutes } from "@/core/navigation/openPage";
import { watchAcceleration } from "@/core/platform/watchAcceleration";
import { whenIdle } from "@/core/platform/whenIdle";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { hasSameValues } from "@/core/state/hasSameValues";
import { after, every } from "@/core/time/timers";
import { findLitTargets, type LitTarget, type OnboardingTargetId } from "./onboardingTargets";
import { ShakeDetector } from "./ShakeDetector";

/** What lies over the page: whether to begin, the page's parts to be tapped, or that there are none. */
export type TourStage = "question" | "tour" | "nothing";

export type Thumb = "up" | "down";

/** Milliseconds from one shake that counts to the next, and from the player's yes to the tour. */
const [rest, pause] = [3000, 800];

/** What the tour shows may move, while prices come and go above it. */
const measurePause = 500;

/** Shows newcomers around, once they have shaken the phone. */
export class OnboardingController extends ChangeNotifier {
  stage?: TourStage;
  /** What lies lit under the dim layer, and where. */
  targets: readonly LitTarget[] = [];
  /** The one whose card is open. */
  explained?: OnboardingTargetId;
  thumbs: readonly Thumb[] = [];

  private isArmed = true;
  /** Another number means that the player has gone on since. */
  private visit = 0;
  /** Opened again, it isn't counted again. */
  private counted?: OnboardingTargetId;

  constructor(private readonly chat: ChangeNotifier & { readonly coversPage: boolean }) {
    super();
  }

  start() {
    if (!siteConfig().features.userOnboarding) return;
    const detector = new ShakeDetector(() => this.shake());
    // Nobody shakes a phone before there is something to see.
    whenIdle().then(() => this.own(watchAcceleration(detector.read)));
    // Whatever else comes in sight, the tour was about something else.
    const leave = () => this.isFree || this.closeAll();
    for (const one of [appGate, alertQueue, this.chat]) this.own(one.addListener(leave));
    this.own(mainTabs.addListener(() => this.closeAll()));
    this.own(watchRoutes(() => this.closeAll()));
  }

  /** Begins the tour, or ends it. */
  async shake() {
    if (!siteConfig().features.userOnboarding || !this.isArmed || !this.isFree) return;
    this.waitForCalm();
    if (this.stage) return this.closeAll();
    const { visit } = this;
    const targets = await findTargets();
    if (visit === this.visit) this.show(targets.length > 0 ? "question" : "nothing");
  }

  beginTour() {
    logAnalyticsEvent("onboarding_session_start");
    this.closeAll();
    const { visit } = this;
    this.own(
      after(pause, async () => {
        const targets = await findTargets();
        if (visit !== this.visit || targets.length === 0) return;
        this.targets = targets;
        this.waitForCalm();
        this.show("tour");
        this.own(
          every(measurePause, () => this.measure()),
          "tour",
        );
      }),
      "tour",
    );
  }

  endTour() {
    logAnalyticsEvent("onboarding_session_end");
    this.closeAll();
  }

  /** Takes away all that lies over the page, and what was about to come. */
  closeAll() {
    this.visit += 1;
    this.disposeOwned("tour");
    if (!this.stage) return;
    this.waitForCalm();
    this.counted = undefined;
    this.explained = undefined;
    this.show();
  }

  /** Opens the card of what was tapped; a second tap closes it. */
  tapTarget(id: OnboardingTargetId) {
    const isOpen = this.explained === id;
    if (!isOpen && this.counted !== id) {
      logAnalyticsEvent("onboarding_tooltips_shown", { page: "top" });
    }
    this.counted = isOpen ? undefined : id;
    this.explained = isOpen ? undefined : id;
    this.thumbs = [];
    this.notify();
  }

  hideTooltip() {
    this.explained = undefined;
    this.notify();
  }

  rate(thumb: Thumb) {
    logAnalyticsEvent(`onboarding_thumb_${thumb}`);
    this.thumbs = [...this.thumbs, thumb];
    this.notify();
  }

  /** Nothing lies over the pages. iPhones would put a sheet over the tour. */
  private get isFree(): boolean {
    const hasAlert = alertQueue.alerts.length > 0;
    return appGate.isOpen && !hasAlert && !this.chat.coversPage && findTopRoute() !== "sheet";
  }

  private show(stage?: TourStage) {
    this.stage = stage;
    this.notify();
  }

  private waitForCalm() {
    this.isArmed = false;
    this.own(
      after(rest, () => {
        this.isArmed = true;
      }),
      "calm",
    );
  }

  private async measure() {
    const targets = await findTargets();
    if (this.stage !== "tour") return;
    if (targets.length === 0) return this.closeAll();
    const isSame =
      targets.length === this.targets.length &&
      targets.every(({ id, place }, index) => {
        const last = this.targets[index];
        return last?.id === id && hasSameValues(last.place, place);
      });
    if (isSame) return;
    this.targets = targets;
    this.notify();
  }
}

const findTopRoute = () =>
  navigator.isReady() ? navigator.getRootState()?.routes.at(-1)?.name : undefined;

/** Only the home page has something to explain. */
async function findTargets(): Promise<readonly LitTarget[]> {
  const isHome = mainTabs.current === "top" && !(navigator.isReady() && navigator.canGoBack());
  return isHome ? findLitTargets() : [];
}
