/*
 * Checks when photos and cookies of web pages are deleted, by recording the calls in `done`.
 * `startApp` plays a new start of the app: it replaces the controller but keeps the phone's
 * preferences, where the cookies' owner is stored. The tests change the session's player, call the
 * listener as the session would, and let `cleared` run the delay out.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openWebPages } from "@/core/platform/openWebPages";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { BrowsingDataController } from "./BrowsingDataController";
import type { PlayerListener } from "./PlayerListener";

const done: string[] = [];
const traces = {
  deletePagePhotos: () => void done.push("photos"),
  clearBrowsingData: async () => void done.push("sites"),
};

let phone: FakePhone;
let listener: PlayerListener;
let controller: BrowsingDataController | undefined;

const session = {
  playerId: "",
  follow(next: PlayerListener) {
    listener = next;
    return () => undefined;
  },
};

/** Waits 5 s, and returns what was cleared since the last call. */
async function cleared() {
  await vi.advanceTimersByTimeAsync(5000);
  // Empties the list as well, so each call sees only what is new.
  return done.splice(0);
}

function startApp(playerId: string) {
  controller?.dispose();
  session.playerId = playerId;
  controller = new BrowsingDataController(session, phone.preferences, traces);
  controller.start();
}

/**
 * Changes the id first: the controller reads the player from the session, not from the call.
 */
function logOut() {
  session.playerId = "";
  listener.onLogout?.();
}

beforeEach(() => {
  // New preferences for each test, or the owner stored by the last one would count as another
  // player.
  phone = new FakePhone();
});
afterEach(() => controller?.dispose());

test("cookies go with the login, after its pages: a payment may be under way there", async () => {
  startApp("7");
  expect(await cleared()).toEqual(["photos"]);
  const [close, closeLast] = [openWebPages.add(), openWebPages.add()];
  logOut();
  close();
  expect(await cleared()).toEqual([]);
  closeLast();
  expect(await cleared()).toEqual(["photos", "sites"]);
  // Opened and closed once more: the cookies' owner is now the guest, so only photos go.
  openWebPages.add()();
  expect(await cleared()).toEqual(["photos"]);
});

test("a login that the next start restores keeps its cookies; those of any other go", async () => {
  startApp("7");
  await cleared();
  startApp("7");
  expect(await cleared()).toEqual(["photos"]);
  // The app ends before the clean-up, which waits for the last web page to close. The next start makes
  // up for it.
  const close = openWebPages.add();
  logOut();
  await cleared();
  close();
  // Comes before the 1 s delay is over, so the old controller's clean-up never runs. The stored
  // owner "7" doesn't match the guest, which makes the new one clear the cookies.
  startApp("");
  expect(await cleared()).toEqual(["photos", "sites"]);
});

test("photos that can't be deleted don't keep the cookies", async () => {
  startApp("7");
  await cleared();
  vi.spyOn(traces, "deletePagePhotos").mockImplementationOnce(() => {
    throw new Error("no storage");
  });
  logOut();
  expect(await cleared()).toEqual(["sites"]);
  expect(takeErrors()).toHaveLength(1);
});

test("a guest's cookies stay, also when they become a player", async () => {
  startApp("");
  await cleared();
  session.playerId = "7";
  listener.onProfile?.({} as never);
  expect(await cleared()).toEqual(["photos"]);
  // Another player is logged in now.
  session.playerId = "8";
  // Not `logOut`, which would empty the id: here the owner "7" has to differ from the player "8".
  listener.onLogout?.();
  expect(await cleared()).toEqual(["photos", "sites"]);
});
