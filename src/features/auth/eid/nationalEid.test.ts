/*
 * Plays logins and registrations with the national eID against the sandbox's backend. `beforeEach`
 * connects a socket, a session controller and the eID service to a new `World`, and replaces
 * `window.open`, which thus records the address meant for the browser. `answerEid` lets the world
 * answer that address and takes the link for "yes" or "no" from the page; the test then brings it
 * back through `returnFromEid`. The clock stands still unless `pass` moves it, so each wait is
 * also a limit on how long the app may take.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { returnFromEid, startRegistration } from "@/core/links/nationalEid";
import { appGate } from "@/core/navigation/appGate";
import { currentUserId } from "@/core/session/currentUserId";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { watchPages } from "~tests/watchPages";
import { World } from "../../../../sandbox/World";
import { clearSessionValues } from "../sessionValues";
import { UserSessionController } from "../UserSessionController";
import { buildMitIdUrl } from "./buildMitIdUrl";
import { ExternalAuthService } from "./ExternalAuthService";
import { NationalEidService } from "./NationalEidService";

const mitId = {
  enabled: true,
  url: "https://eid.test/eid",
  client_id: "app",
  scopes: ["openid", "ssn"],
};

let world: World;
let phone: FakePhone;
let end: () => void;
let session: UserSessionController;
let openBrowser: MockInstance<typeof window.open>;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const breakConnection = () => world.faults.add({ kind: "break" });

/** The link that the eID's page returns for "yes" or "no". */
function answerEid(answer: "yes" | "no"): string {
  // Reads the address that was opened last, so the app must have gone to the eID before this is
  // called.
  const { pathname, search } = new URL(String(openBrowser.mock.lastCall?.[0]));
  const page = world.routes.answer({ method: "GET", url: pathname + search, host: "eid.test" });
  // If the world has no such page, the pattern finds nothing and reading its group throws, so a
  // test stops here instead of going on with a wrong link.
  return new RegExp(`id="${answer}" href="([^"]+)"`).exec(String(page?.body))![1]!;
}

beforeEach(async () => {
  openBrowser = vi.spyOn(window, "open").mockReturnValue(null);
  // `isEidProvider` needs all of these: a brand that uses the national eID, `enabled`, and a web
  // address as `url`.
  setCurrentFlavor("orventesk_dk");
  setSiteConfigJson({ partner: { id: 4 }, features: { mit_id: mitId } });
  world = new World();
  phone = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await pass(10);
  // A function rather than a value: there may be another session after a reconnect, and the nonce
  // has to be the id at the time of the call.
  const eid = new ExternalAuthService(() => socket.session?.sid);
  const { preferences, secureStore } = phone;
  session = new UserSessionController(socket, preferences, secureStore, undefined, eid);
  const service = new NationalEidService(eid, session, preferences);
  session.start();
  service.start();
  appGate.set("start", false);
  await pass(10);
  end = () => {
    // Users go before what they use: the service holds the session, and the session holds the
    // socket.
    for (const one of [service, session, socket]) one.dispose();
    clearSessionValues();
  };
});

afterEach(() => {
  end();
  vi.runOnlyPendingTimers();
  openBrowser.mockRestore();
});

test("the eID's address names the app, the way back and the session", () => {
  // `mitId` names no response type, so "code" comes from the reading of the config. The space
  // between the scopes has to become "%20" and not "+".
  expect(buildMitIdUrl("login", "S1")).toBe(
    "https://eid.test/eid?client_id=app&redirect_uri=dud%3A%2F%2Fapp%2Fmitid%2Flogin" +
      "&scope=openid%20ssn&response_type=code&nonce=S1",
  );
  expect(buildMitIdUrl("registration")).toMatch(/mitid%2Fregistration&.*&nonce=default_nonce$/);
});

test.each<[what: string, whileAway: () => unknown]>([
  ["at once", () => undefined],
  [
    "after a break of the connection",
    async () => {
      breakConnection();
      // Leaves time to reconnect before the link arrives. In the next case the link comes while
      // the connection is still down.
      await pass(3100);
    },
  ],
  ["before the broken connection is back", breakConnection],
  [
    "over a connection that is dead without a word",
    () => world.faults.add({ kind: "break", moment: "before", command: "login", frames: 1 }),
  ],
])("a login goes on with the eID's word %s, and nobody waits for it", async (_, whileAway) => {
  session.loginWithCredentials("demo", "demo");
  await pass(100);
  // The player may never return from the browser, so the login doesn't keep the app busy: nothing
  // loads, the gate is open, and nobody is logged in yet.
  expect([session.isLoading, appGate.isOpen, currentUserId()]).toEqual([false, true, ""]);
  const link = answerEid("yes");
  await whileAway();
  returnFromEid(link);
  await pass(3200);
  expect([currentUserId(), alertQueue.alerts]).toEqual(["1001", []]);
  // The same link again has no effect.
  returnFromEid(link);
  await pass(100);
  expect([currentUserId(), alertQueue.alerts]).toEqual(["1001", []]);
});

test("an expired login that the phone remembers doesn't disturb one at the eID", async () => {
  session.loginWithCredentials("demo", "demo");
  // Saved only after the password was entered, so that the reconnect finds an expired token beside
  // the login that waits for the eID.
  phone.preferences.save("user_id", "1001");
  phone.secrets.set("user_token", "expired");
  breakConnection();
  await pass(3200);
  returnFromEid(answerEid("yes"));
  await pass(100);
  expect(currentUserId()).toBe("1001");
});

test("without the eID's word the backend decides, and says so", async () => {
  session.loginWithCredentials("demo", "wrong");
  // No time passes before this, so the browser must have been opened within `loginWithCredentials`
  // itself.
  returnFromEid(answerEid("no"));
  await pass(100);
  expect([session.isLoading, alertQueue.alerts.length]).toEqual([false, 1]);
});

test("where the eID is switched off, the password is enough", async () => {
  setSiteConfigJson({ features: { mit_id: { ...mitId, enabled: false } } });
  session.loginWithCredentials("demo", "demo");
  await pass(100);
  expect(currentUserId()).toBe("1001");
  expect(openBrowser).not.toHaveBeenCalled();
});

test("who has just been there to register logs in directly", async () => {
  session.loginWithCredentials("demo", "demo", { isProven: true });
  await pass(100);
  expect(currentUserId()).toBe("1001");
  expect(openBrowser).not.toHaveBeenCalled();
});

test("a new player begins at the eID, whose word is in the form then", () => {
  const pages = watchPages();
  // Nothing has been begun yet, so this link must not open the form with its code.
  returnFromEid("dud://app/mitid/registration?code=somebody-elses");
  startRegistration();
  expect(pages.opened).toEqual([]);
  const link = answerEid("yes");
  returnFromEid(link);
  // The first return has used up the awaited registration, so the second opens no other page.
  returnFromEid(link);
  const prefilled = { mitid_code: new URL(link).searchParams.get("code") };
  expect(pages.opened).toHaveLength(1);
  expect(pages.opened).toMatchObject([{ name: "RegistrationPage", arguments: { prefilled } }]);
  // The registration was begun too long ago.
  startRegistration();
  // Moves the date by two hours without running timers, so it's the age of the registration that
  // counts here.
  vi.setSystemTime(Date.now() + 2 * 60 * 60 * 1000);
  returnFromEid("dud://app/mitid/registration?code=somebody-elses");
  expect(pages.opened).toHaveLength(1);
});
