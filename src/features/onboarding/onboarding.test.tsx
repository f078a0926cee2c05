/*
 * Tests the tour from the shake to its end, along with the shake detector and the placement of the
 * card. The tour tests render a small page with two targets around a real OnboardingController,
 * while the chat, the route watcher, the analytics and the element sizes are replaced. Time passes
 * only through the fake clock, so each helper that shakes or taps also advances it, which lets
 * measurements and animations finish. `beforeEach` builds everything anew, and `open` has to run
 * before the other helpers are of use.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { Text } from "react-native";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { setTexts } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import * as pageStack from "@/core/navigation/openPage";
import { connectOutsideServices, outsideServices } from "@/core/platform/outsideServices";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { renderWith } from "~tests/renderWith";
import { Random } from "../../../sandbox/Random";
import { OnboardingPageWrapper } from "./components/OnboardingPageWrapper";
import { OnboardingShakeHost } from "./components/OnboardingShakeHost";
import { OnboardingTarget } from "./components/OnboardingTarget";
import { OnboardingController } from "./OnboardingController";
import { ShakeDetector } from "./ShakeDetector";
import texts from "./texts/en.json";
import { placeCard } from "./tourGeometry";

/**
 * Stands in for the chat that the controller is given: it can cover the page and tells its
 * listeners so.
 */
class Chat extends ChangeNotifier {
  coversPage = false;

  setOpen(next: boolean) {
    this.coversPage = next;
    this.notify();
  }
}

let chat: Chat;
let onboarding: OnboardingController;
let events: string[];

/** Notifies the listeners of page changes. */
let tellOfPage: () => void;

/**
 * The properties stay configurable because the next turn defines them again with other values,
 * which would throw otherwise.
 */
function turnScreen(width: number, height: number) {
  const { documentElement } = document;
  Object.defineProperty(documentElement, "clientWidth", { value: width, configurable: true });
  Object.defineProperty(documentElement, "clientHeight", { value: height, configurable: true });
  window.dispatchEvent(new Event("resize"));
}

/**
 * Advancing the clock inside `act` applies the React updates that the timers cause before a test
 * goes on.
 */
const pass = (ms = 1000) => act(() => vi.advanceTimersByTimeAsync(ms));

async function shake() {
  // `void` drops the result, so `act` doesn't wait for anything that needs the clock to advance
  // first; `pass` does that afterwards.
  await act(async () => void onboarding.shake());
  await pass();
}

const tap = async (name: string) => {
  fireEvent.click(screen.getByRole("button", { name }));
  await pass();
};

const isDark = () => screen.queryByTestId("OnboardingLayer") !== null;

/**
 * Only "balance" and "recommendedGames" are mounted, one in the app bar and one in the content.
 * "user" has no element here, so findLitTargets leaves it out.
 */
async function open() {
  onboarding.start();
  renderWith(
    [onboarding],
    <OnboardingShakeHost>
      <OnboardingPageWrapper
        appBar={
          <OnboardingTarget id="balance">
            <Text>250.50 €</Text>
          </OnboardingTarget>
        }
      >
        <OnboardingTarget id="recommendedGames">
          <Text>Games</Text>
        </OnboardingTarget>
      </OnboardingPageWrapper>
    </OnboardingShakeHost>,
  );
  await pass(4000);
}

beforeEach(() => {
  setSiteConfigJson({
    options: { main_tabs: ["top", "live"] },
    features: { user_onboarding: { enabled: true } },
  });
  mainTabs.initPages();
  setTexts(texts);
  appGate.set("start", false);
  appGate.set("login", false);
  events = [];
  const { analytics } = outsideServices();
  // Only `logEvent` is replaced, and it records names without parameters.
  connectOutsideServices({
    analytics: { ...analytics, logEvent: (name) => void events.push(name) },
  });
  // The mock is in place before the controller exists, so the listener is caught whenever it's
  // registered. Calling `tellOfPage` then acts as a page change.
  vi.spyOn(pageStack, "watchRoutes").mockImplementation((listener) => {
    tellOfPage = listener;
    return () => {};
  });
  chat = new Chat();
  onboarding = new OnboardingController(chat);
  // Each element reports this rectangle, the content's frame included, so findSeenPart finds
  // targets fully visible: their top is 50 and all 40 points of their height are seen.
  vi.spyOn(HTMLElement.prototype, "getBoundingClientRect").mockReturnValue(
    new DOMRect(100, 50, 200, 40),
  );
  for (const side of ["offsetWidth", "offsetHeight"] as const) {
    vi.spyOn(HTMLElement.prototype, side, "get").mockReturnValue(40);
  }
});

// The mocks are restored last, so that disposal still runs against them.
afterEach(() => {
  onboarding.dispose();
  chat.dispose();
  vi.restoreAllMocks();
});

test("a shake leads through the tour, and what is tapped is explained", async () => {
  await open();
  await shake();
  await tap("Show me");
  await tap("Your money");
  await tap("Yes, it helped");
  // A second tap on the same part closes its card, which the missing question confirms.
  await tap("Your money");
  expect(screen.queryByText("Did this help?")).toBeNull();
  await tap("Picked for you");
  await tap("OK");
  await tap("Picked for you");
  await tap("End the tour");
  expect(isDark()).toBe(false);
  // Cards were opened three times but logged twice, since opening the one for "Picked for you"
  // again isn't counted.
  expect(events).toEqual([
    "onboarding_session_start",
    "onboarding_tooltips_shown",
    "onboarding_thumb_up",
    "onboarding_tooltips_shown",
    "onboarding_session_end",
  ]);
});

test("elsewhere there's nothing to explain, and another shake ends that, but not at once", async () => {
  await open();
  mainTabs.selectTabByKind("live");
  await shake();
  // `getByText` throws if the text is missing, so this line is a check in itself.
  screen.getByText("Nothing to show here");
  // This shake comes one second after the first and is ignored. The last one comes about five
  // seconds after the first and ends the tour.
  await shake();
  expect(isDark()).toBe(true);
  await pass(3000);
  await shake();
  expect(isDark()).toBe(false);
});

test("whatever comes in between, the tour leaves nothing behind and lies over nothing", async () => {
  await open();
  // The fixed seed gives the same evenings in each run, so a failure can be repeated.
  const random = new Random(31);
  // Each pair holds what interrupts the tour and what undoes that again before the next evening.
  const changes: Readonly<Record<string, readonly [come: () => void, go: () => void]>> = {
    lock: [() => appGate.set("lock", true), () => appGate.set("lock", false)],
    chat: [() => chat.setOpen(true), () => chat.setOpen(false)],
    alert: [
      () => showAlert("A break", { primaryAction: { label: "OK", style: "ok" } }),
      () => alertQueue.reset(),
    ],
    "other page": [() => tellOfPage(), () => {}],
    "other tab": [() => mainTabs.selectTabByKind("live"), () => mainTabs.selectTabByKind("top")],
    rotation: [() => turnScreen(800, 400), () => turnScreen(400, 800)],
  };
  const counts = { evenings: 0, darkened: 0, leftBehind: 0 };
  for (let evening = 0; evening < 30; evening += 1) {
    await pass(4000);
    // Takes one to three steps, in this order; a step without a name shakes the phone. A random
    // value of 0.5, for example, gives 1 + 1 = 2 steps.
    for (const name of ["", "Show me", "Your money"].slice(0, 1 + Math.floor(random.next() * 3))) {
      if (name) fireEvent.click(screen.getByRole("button", { name }));
      else await act(async () => void onboarding.shake());
      // Some opening animations end within this time, others don't.
      await pass(name === "Show me" ? 1500 : 400);
    }
    // Without this count, the test would also pass if the tour never opened.
    if (isDark()) counts.darkened += 1;
    // Sometimes the tour is begun right before the interruption, with no time in between, so that
    // the two overlap.
    if (random.next() < 0.3) act(() => onboarding.beginTour());
    const [come, go] = random.pick(Object.values(changes));
    act(come);
    await pass(random.pick([300, 1500]));
    // Checked while the interruption still lasts, since the layer must not lie over it.
    if (isDark()) counts.leftBehind += 1;
    act(go);
    counts.evenings += 1;
  }
  expect(counts).toEqual({ evenings: 30, darkened: 30, leftBehind: 0 });
});

// Each row gives the times of the movements in ms and the number of shakes expected from them.
test.each([
  ["put down once", [0], 0],
  ["shaken twice", [0, 600], 1],
  ["shaken too fast to tell", [0, 300], 0],
  ["moved twice, long apart", [0, 3600], 0],
])("a phone that was %s", async (_what, times, count) => {
  const onShake = vi.fn();
  const detector = new ShakeDetector(onShake);
  await vi.advanceTimersByTimeAsync(4000);
  const begin = Date.now();
  for (const time of times) {
    // Times count from `begin`, not from the previous movement, so 0 and 600 are 600 ms apart.
    vi.setSystemTime(begin + time);
    // A reading with a length of about 1.27 is followed by one of exactly 1, as for a phone at
    // rest.
    detector.read({ x: 0.9, y: 0.9, z: 0 });
    detector.read({ x: 0, y: 0, z: 1 });
  }
  expect(onShake).toHaveBeenCalledTimes(count);
});

// The card is 200 high on an 800-point screen. In the first row it fits below, at 100 + 40 + 20 =
// 160. In the second it would end at 920, so it goes above, to 600 - 20 - 200 = 380. In the third
// it fits on neither side, as above would be -70, and the position falls back to 10.
test.each([
  [{ top: 100, height: 40 }, 160, true],
  [{ top: 600, height: 100 }, 380, false],
  [{ top: 150, height: 600 }, 10, false],
])("the card for what lies at %j is %d points down", (place, top, isBelow) => {
  const target = { left: 0, width: 100, ...place };
  expect(placeCard(target, 200, { width: 390, height: 800 })).toEqual({ top, isBelow });
});
