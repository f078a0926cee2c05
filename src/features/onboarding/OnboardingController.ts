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

/** The overlay's stage: whether to begin, the tour itself, or that this page has nothing to explain. */
export type TourStage = "question" | "tour" | "nothing";

export type Thumb = "up" | "down";

/** In ms: between two shakes that count, and from the player's "yes" to the tour. */
const [shakeCooldown, tourDelay] = [3000, 800];

/**
 * In ms, between two measurements of the explained parts: they move when prices appear or vanish above
 * them.
 */
const measurePause = 500;

/** Shows newcomers around after they have shaken the phone. */
export class OnboardingController extends ChangeNotifier {
  stage?: TourStage;
  /** The parts that are lit on the dimmed page, with their positions. */
  targets: readonly LitTarget[] = [];
  /** The part whose card is open. */
  explained?: OnboardingTargetId;
  thumbs: readonly Thumb[] = [];

  private isArmed = true;
  /** Changes whenever the tour closes, so that a measurement still under way is ignored. */
  private visit = 0;
  /**
   * The last card counted in analytics. If it's closed by its button and reopened, it isn't counted
   * again.
   */
  private counted?: OnboardingTargetId;

  constructor(private readonly chat: ChangeNotifier & { readonly coversPage: boolean }) {
    super();
  }

  start() {
    if (!siteConfig().features.userOnboarding) return;
    const detector = new ShakeDetector(() => this.shake());
    // Not needed before the first page is visible.
    whenIdle().then(() => this.own(watchAcceleration(detector.read)));
    // The tour is about this page alone: anything that covers or replaces it ends the tour.
    const leave = () => this.isFree || this.closeAll();
    for (const one of [appGate, alertQueue, this.chat]) this.own(one.addListener(leave));
    this.own(mainTabs.addListener(() => this.closeAll()));
    this.own(watchRoutes(() => this.closeAll()));
  }

  /** Starts the tour, or ends it. */
  async shake() {
    if (!siteConfig().features.userOnboarding || !this.isArmed || !this.isFree) return;
    this.startCooldown();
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
      after(tourDelay, async () => {
        const targets = await findTargets();
        if (visit !== this.visit || targets.length === 0) return;
        this.targets = targets;
        this.startCooldown();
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

  /** Closes everything that the tour has opened, and cancels what was about to open. */
  closeAll() {
    this.visit += 1;
    this.disposeOwned("tour");
    if (!this.stage) return;
    this.startCooldown();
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

  /** Whether nothing covers the pages. Sheets count, too: on iPhones they'd lie over the tour. */
  private get isFree(): boolean {
    const hasAlert = alertQueue.alerts.length > 0;
    return appGate.isOpen && !hasAlert && !this.chat.coversPage && findTopRoute() !== "sheet";
  }

  private show(stage?: TourStage) {
    this.stage = stage;
    this.notify();
  }

  private startCooldown() {
    this.isArmed = false;
    this.own(
      after(shakeCooldown, () => {
        this.isArmed = true;
      }),
      "cooldown",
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
