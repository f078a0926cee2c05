/*
 * Runs the service against a fake backend and player, while `fetch` answers with whatever version
 * `published` holds, or fails for "offline". The table calls `ensureTermsAccepted` directly; the
 * last test goes through `start`, where a loaded profile brings up the question. Both read the
 * open question from the shared `alertQueue`, so `published` has to be set before the service
 * looks up the version.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { appGate } from "@/core/navigation/appGate";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { TermsAndConditionsService } from "./TermsAndConditionsService";

const agree = "USER.TERMS_AND_CONDITIONS.BUTTON.AGREE.TEXT";
const disagree = "USER.TERMS_AND_CONDITIONS.BUTTON.DISAGREE.TEXT";

let published: unknown;

const openPlayer = (logout = () => {}) => Object.assign(new FakePlayer(), { logout });

const accepted = (version: string) => ({ terms_and_conditions_version: version });

beforeEach(() => {
  setSiteConfigJson({ features: { terms_and_conditions: { enabled: true } } });
  vi.stubGlobal("fetch", async () => {
    if (published === "offline") throw new TypeError("offline");
    return new Response(JSON.stringify({ data: { version: published } }));
  });
});

afterEach(() => vi.unstubAllGlobals());

// Columns: published version, version accepted before, button pressed, result, and what was done.
// "out" stands for a logout, anything else for a version sent to the backend. Accepted 1.1 is
// below 1.2, so the player is asked; "2.0" equals 2, so nobody is. A whole number such as 3 is
// sent as "3.0".
test.each<[unknown, string, string | undefined, boolean, unknown[]]>([
  [1.2, "1.1", agree, true, ["1.2"]],
  [3, "", agree, true, ["3.0"]],
  [1.2, "1.1", disagree, false, ["out"]],
  [1.2, "1.1", undefined, false, []],
  [2, "2.0", undefined, true, []],
  [undefined, "", undefined, true, []],
  ["offline", "", undefined, true, []],
])("version %s, agreed to %j, then %s: %s", async (version, former, label, isOk, done) => {
  published = version;
  const backend = new FakeBackend();
  const log: unknown[] = [];
  const player = openPlayer(() => log.push("out"));
  player.load(accepted(former));
  const terms = new TermsAndConditionsService(backend, player);
  const answer = terms.ensureTermsAccepted();
  await vi.advanceTimersByTimeAsync(10);
  // Taken out before the queue is emptied, as its buttons are still needed afterwards. Rows
  // without a question have no alert.
  const [alert] = alertQueue.alerts;
  // A logout closes the question, too.
  alertQueue.reset();
  alert?.actions.find((action) => action.label === label)?.onPressed?.();
  expect(await answer).toBe(isOk);
  expect([...log, ...backend.sent.map(({ params }) => params?.version)]).toEqual(done);
});

test("whoever logs in is asked, once for all who want to know", async () => {
  published = 2;
  const backend = new FakeBackend();
  const player = openPlayer();
  const terms = new TermsAndConditionsService(backend, player);
  terms.start();
  setCurrentUserId("7");
  player.load(accepted("1.0"));
  await vi.advanceTimersByTimeAsync(1000);
  // A loaded profile isn't enough: the question waits until both hurdles below are gone.
  expect(alertQueue.alerts).toEqual([]);
  for (const hurdle of ["start", "login"] as const) appGate.set(hurdle, false);
  await vi.advanceTimersByTimeAsync(1000);
  player.load(accepted("1.0"));
  const answer = terms.ensureTermsAccepted();
  await vi.advanceTimersByTimeAsync(1000);
  const [alert, ...others] = alertQueue.alerts;
  expect(others).toEqual([]);
  // The login ends while the question is open: the answer must not count for the next player.
  setCurrentUserId("8");
  alertQueue.reset();
  alert?.actions.find(({ label }) => label === agree)?.onPressed?.();
  // The check began for player "7" and ends under "8", so it yields false and sends nothing,
  // although the button for agreeing was pressed.
  expect([await answer, backend.sent]).toEqual([false, []]);
  terms.dispose();
});
