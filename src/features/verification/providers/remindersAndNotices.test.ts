/*
 * Checks when the verification controller speaks up by itself: with a reminder in `alertQueue` for
 * players who aren't verified, and with toasts about the steps of a check by video. Each test
 * starts the controller for one brand, then feeds it profiles and backend answers. The tests of
 * the reminder let a second of fake time pass before they read the queue.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { appGate } from "@/core/navigation/appGate";
import { navigator } from "@/core/navigation/openPage";
import { openWebPages } from "@/core/platform/openWebPages";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { watchPages } from "~tests/watchPages";
import { VerificationController } from "../VerificationController";

let backend: FakeBackend;
let player: FakePlayer;
let verification: VerificationController;
let isOpen: MockInstance<() => boolean>;

beforeEach(() => {
  isOpen = vi.spyOn(appGate, "isOpen", "get").mockReturnValue(true);
  const documents = { values: { idnow: { enabled: true } } };
  setSiteConfigJson({
    features: { kyc_alert: { enabled: true } },
    options: { user_profile_settings: { documents } },
  });
  backend = new FakeBackend();
  player = new FakePlayer();
});

afterEach(() => verification.dispose());

/**
 * Sets the brand first, so the controller is built and started under it. Each test has to call
 * this, since `afterEach` disposes of the controller that it creates.
 */
function start(brand: "torbelan" | "torbelan_de") {
  setCurrentFlavor(brand);
  verification = new VerificationController(backend, player, () => false);
  verification.start();
}

test("who has typed a password is reminded until they're verified, never twice at once", async () => {
  start("torbelan");
  const pages = watchPages();
  const titlesAfter = async (found: object) => {
    player.load({ id: 1, is_verified: false, ...found });
    await vi.advanceTimersByTimeAsync(1000);
    return alertQueue.alerts.map(({ title }) => title);
  };
  // The same profile brings no reminder before the answer to "LOGIN" and one after it. Loading it
  // again adds no second alert.
  expect(await titlesAfter({})).toEqual([]);
  backend.answer("LOGIN");
  const asked = ["VERIFICATION.KYC_ALERT.TITLE"];
  expect(await titlesAfter({})).toEqual(asked);
  expect(await titlesAfter({})).toEqual(asked);

  const [reminder] = alertQueue.alerts;
  // Does by hand what a tap on the reminder's first button does: the alert closes, then its action
  // asks for the form, whose page opens with the answer.
  alertQueue.close(reminder!);
  reminder!.actions[0]?.onPressed?.();
  backend.answer("SEND_DIA_VERIFICATION", { details: { Url: "https://check.test/" } });
  expect(pages.opened).toHaveLength(1);
  // While the form is open, a new profile brings no reminder. After it has closed, the next
  // unverified profile does.
  expect(await titlesAfter({})).toEqual([]);
  await pages.close("done");
  expect(await titlesAfter({})).toEqual(asked);
  // The provider has accepted the player in the meantime.
  player.change({ is_verified: true });
  expect(alertQueue.alerts).toEqual([]);
  expect(await titlesAfter({})).toEqual(asked);
  // Loading a verified profile ends the reminders: the unverified one after it brings none, unlike
  // after the mere change above.
  expect(await titlesAfter({ is_verified: true })).toEqual([]);
  expect(await titlesAfter({})).toEqual([]);
});

test("the reminder waits for a game's end, and for the result of a check", async () => {
  start("torbelan");
  const pages = watchPages();
  vi.spyOn(navigator, "getRootState").mockReturnValue({ routes: [{}, {}] } as never);
  const titlesAfter = async (happen: () => unknown) => {
    await happen();
    await vi.advanceTimersByTimeAsync(1000);
    return alertQueue.alerts.map(({ title }) => title);
  };
  const load = () => player.load({ id: 1, is_verified: false });
  backend.answer("LOGIN");
  // `add` marks a web page as open and returns the function that ends this. The profile loaded
  // meanwhile isn't lost: its reminder appears once the page is closed, without another load.
  const closeGame = openWebPages.add();
  expect(await titlesAfter(load)).toEqual([]);
  expect(await titlesAfter(closeGame)).toEqual(["VERIFICATION.KYC_ALERT.TITLE"]);

  const [reminder] = alertQueue.alerts;
  alertQueue.close(reminder!);
  reminder!.actions[0]?.onPressed?.();
  backend.answer("SEND_DIA_VERIFICATION", { details: { Url: "https://check.test/" } });
  const closeCheck = openWebPages.add();
  // A reconnect during the check. Its end reloads the profile, which takes a while.
  expect(await titlesAfter(load)).toEqual([]);
  closeCheck();
  // No profile has been loaded since the form closed, so the reminder is still held back a second
  // later. Shown now, it would rest on data from before the check.
  expect(await titlesAfter(() => pages.close("done"))).toEqual([]);
});

test("each step of a check by video is told once, when the player can see it", () => {
  start("torbelan_de");
  const told: string[] = [];
  // Keeps the third part of the message's key and the toast's type, for example "WAITING_CLIENT
  // informing".
  vi.spyOn(toastQueue, "show").mockImplementation(({ message, type }) => {
    told.push(`${message.split(".")[2]} ${type}`);
  });
  // Changes the state and then an unrelated field, so a notice repeated for an unchanged state
  // would appear as a second entry. `splice(0)` returns what was told and empties the list for the
  // next call.
  const go = (state: number, step = 46) => {
    player.change({ id: 1, active_step: step, active_step_state: state });
    player.change({ balance: state });
    return told.splice(0);
  };
  // State 5 is told both times, because other states lie between. State 6 has no notice.
  expect([go(5), go(7), go(8), go(5), go(6), go(4), go(3)]).toEqual([
    ["WAITING_CLIENT informing"],
    ["WAITING_PROVIDER informing"],
    ["PROVIDER_RESPONDED informing"],
    ["WAITING_CLIENT informing"],
    [],
    ["EXPIRED warning"],
    ["ERROR error"],
  ]);
  // A notice that comes while the gate is closed is kept and told when it opens. The mocked getter
  // announces no change, so `appGate.set` is called to make the controller look again.
  isOpen.mockReturnValue(false);
  expect(go(10)).toEqual([]);
  isOpen.mockReturnValue(true);
  appGate.set("lock", false);
  expect(told.splice(0)).toEqual(["VERIFIED success"]);
  // State 7 was told at step 46, but at step 37 it tells nothing.
  expect(go(7, 37)).toEqual([]);
});
