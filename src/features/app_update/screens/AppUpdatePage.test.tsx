/*
 * Plays the player on the update page, against a fake server and a fake phone. `openPage` lets the
 * checker compare the versions, then shows the page with a controller that writes to the same
 * `Phone` from which the checker deletes. `press` taps a button and moves the fake clock on, which
 * gives a download time to end or fail. The tests then compare what the phone still holds with
 * what it was told to install. `fetch` has to be stubbed before the tap that starts a download.
 */
import { act, cleanup, fireEvent } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setTexts } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import { navigator } from "@/core/navigation/openPage";
import type { UpdatePackage } from "@/core/platform/updatePackage";
import { renderWith } from "~tests/renderWith";
import { AppUpdateChecker } from "../AppUpdateChecker";
import { AppUpdateController } from "../AppUpdateController";
import texts from "../texts/en.json";
import { AppUpdatePage } from "./AppUpdatePage";

const pieces = 6;

/** Faults of the server, or of the connection to it. */
const answers: Readonly<Record<string, () => Response | Promise<Response>>> = {
  missing: () => new Response("", { status: 404 }),
  "a page in its place": () => new Response("<h1>Come back later</h1>"),
  "led on without encryption": () => redirect("http://apps.example/rivolo.apk"),
  "led round and round": () => redirect("https://apps.example/rivolo.apk"),
  "no connection": () => Promise.reject(new TypeError("offline")),
  // Never settles, so waiting alone brings no result: the page must still offer "Not now" after
  // the 40 s of `press`.
  silence: () => new Promise(() => {}),
};

/** Faults that can happen before each chunk of the package, and after the last. */
const breaks = ["connection lost", "silence", "cut short", "piece missing", "no room"] as const;

/**
 * The functions in `answers` may use this although it's defined below them: they run only once the
 * tests do.
 */
const redirect = (location: string) => new Response("", { status: 302, headers: { location } });

/**
 * Only the length counts: `Phone` takes a package for whole when it has 140 bytes.
 */
const whole = new Uint8Array(140);

class Phone implements UpdatePackage {
  bytes: number[] = [];
  /** The phone's free space in bytes. */
  room = Number.POSITIVE_INFINITY;
  /**
   * One entry for each call of `install`: whether the package was whole at that moment.
   */
  readonly installed: boolean[] = [];
  /** Android can't open a cut package. */
  isThisApp = async () => this.isWhole();

  begin() {
    this.bytes = [];
    return {
      append: (bytes: Uint8Array) => {
        // Checked before anything is added, so a chunk that doesn't fit leaves no part of itself:
        // with room for 40 bytes, a second chunk of 24 fails and 24 bytes stay.
        if (this.bytes.length + bytes.length > this.room) throw new Error("No room");
        this.bytes.push(...bytes);
      },
      end() {},
    };
  }
  delete() {
    this.bytes = [];
  }
  async install() {
    this.installed.push(this.isWhole());
  }
  private isWhole = () => this.bytes.length === whole.length;
}

/**
 * Sends the package in chunks of 24 bytes (140 / 6, rounded up), which leaves 20 for the sixth.
 * The fault strikes at chunk `moment`, counted from 0; at 6 all bytes are already out. "no room"
 * changes nothing here: the phone's `room` brings it about.
 */
function serve(fault?: (typeof breaks)[number], moment = 0) {
  const size = Math.ceil(whole.length / pieces);
  let piece = -1;
  return new Response(
    new ReadableStream({
      pull(controller) {
        piece += 1;
        if (piece === moment) {
          if (fault === "connection lost") return controller.error(new TypeError("lost"));
          // The stream doesn't pull again until this promise settles, so the reader waits without
          // an error.
          if (fault === "silence") return new Promise(() => {});
          if (fault === "cut short") return controller.close();
          // Skips one chunk and ends normally: with `moment` 2 the phone gets 116 bytes, and no
          // read fails.
          if (fault === "piece missing") piece += 1;
        }
        if (piece >= pieces) return controller.close();
        controller.enqueue(whole.slice(piece * size, (piece + 1) * size));
      },
    }),
  );
}

/**
 * The app is 1.0.0 and the site's version 2.0, so an update is recommended; a `min` of 1.5 makes
 * it required. Passing `startStoreUpdate` turns the sideloaded app into one from the store.
 */
async function openPage(versions: object = {}, startStoreUpdate?: () => Promise<boolean>) {
  setSiteConfigJson({
    versions: { current: "2.0", button: { enabled: true }, ...versions },
    platforms: { android: { update_url: "https://apps.example/rivolo.apk" } },
  });
  // Set anew for each page, so that a test can tell whether "Not now" has lifted it.
  appGate.set("start", true);
  const phone = new Phone();
  const checker = new AppUpdateChecker({
    version: "1.0.0",
    platform: "android",
    detectStore: () => (startStoreUpdate ? "googlePlay" : "sideload"),
    hasStoreUpdate: async () => true,
    lookUpStoreApp: () => Promise.reject(new Error("no iPhone")),
    deletePackage: () => phone.delete(),
  });
  await checker.checkAppUpdate();
  const update = new AppUpdateController({
    checker,
    platform: "android",
    startStoreUpdate: startStoreUpdate ?? (async () => true),
    target: phone,
    networkLog: new NetworkLog(),
    packageHost: "",
  });
  const view = renderWith(
    [checker, update],
    <AppUpdatePage name="AppUpdatePage" arguments={undefined} close={() => {}} />,
  );
  const press = async (label: string) => {
    await act(async () => void fireEvent.click(view.getByText(label)));
    await act(() => vi.advanceTimersByTimeAsync(40_000));
  };
  return { view, phone, press, startAgain: () => checker.checkAppUpdate() };
}

beforeEach(() => {
  setTexts(texts, { APP_UPDATE_SYSTEM: { RETRY_BUTTON: "Try again" } });
  // Going on from the start-up page ends in this call. The mock keeps it from navigating, and
  // counts it.
  vi.spyOn(navigator, "reset").mockImplementation(() => {});
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test("whatever goes wrong, no broken package is installed, and who needn't update can go on", async () => {
  // 0 to 6: before each of the six chunks, and after the last. For "no room" this gives 0 to 120
  // bytes, always too few for 140.
  const moments = [...Array(pieces + 1).keys()];
  const faults = [
    ...Object.values(answers).map((answer) => ({ answer, room: whole.length })),
    ...moments.flatMap((moment) =>
      breaks.map((fault) => ({
        answer: () => serve(fault, moment),
        room: fault === "no room" ? moment * 20 : whole.length,
      })),
    ),
  ];
  // Covers 41 cases: 6 answers, and 5 breaks at 7 moments.
  const counts = { broken: 0, whole: 0, keptOut: 0 };
  for (const { answer, room } of faults) {
    vi.stubGlobal("fetch", async () => answer());
    const { phone, press } = await openPage();
    phone.room = room;
    await press("Update");
    await press("Not now");
    if (appGate.has("start")) counts.keptOut += 1;
    for (const isWhole of phone.installed) counts[isWhole ? "whole" : "broken"] += 1;
    // Without this, the pages of earlier cases would stay in the document, and a button's text
    // would be found more than once.
    cleanup();
  }
  // After the last chunk, "cut short" and "piece missing" change nothing: these two packages are
  // complete.
  expect(counts).toEqual({ broken: 0, whole: 2, keptOut: 0 });
});

test("a failed download starts over; a complete one can be installed until the next start", async () => {
  // Two chunks, 48 bytes, arrive before the connection breaks. They must be gone before the next
  // attempt.
  vi.stubGlobal("fetch", async () => serve("connection lost", 2));
  const { view, phone, press, startAgain } = await openPage({ min: "1.5" });
  expect(view.queryByText("Not now")).toBeNull();
  await press("Update");
  view.getByText("The update didn't arrive");
  expect([phone.bytes, view.queryByText("Not now")]).toEqual([[], null]);
  // The new place is given without a host, so it has to be resolved against the address that led
  // there.
  vi.stubGlobal("fetch", async (url: string) =>
    url.endsWith("/rivolo.apk") ? redirect("/newest.apk") : serve(),
  );
  await press("Try again");
  view.getByText("The update is here");
  await press("Install");
  // The first entry comes from the end of the download, the second from the tap on "Install".
  expect(phone.installed).toEqual([true, true]);
  await startAgain();
  expect(phone.bytes).toEqual([]);
});

test("a package that would bring another app isn't installed, and doesn't stay", async () => {
  vi.stubGlobal("fetch", async () => serve());
  const { view, phone, press } = await openPage();
  phone.isThisApp = async () => false;
  await press("Update");
  view.getByText("The update didn't arrive");
  expect([phone.bytes, phone.installed]).toEqual([[], []]);
});

test("without the site's buttons, players can go on, or read why they can't", async () => {
  const button = { enabled: false };
  const { view, press } = await openPage({ button });
  expect(view.queryByText("Update")).toBeNull();
  await press("Not now");
  expect(appGate.has("start")).toBe(false);
  view.unmount();
  (await openPage({ button, min: "1.5" })).view.getByText(/no longer works with our site/);
});

// `press` uses up 40 of the store's 60 s. "Not now" is therefore tapped without it: another 40 s
// would bring the store's answer before the page is gone. The last wait lets that answer come, and
// it mustn't call `reset` a second time.
test("who has gone on without the update isn't led on once more by a store that says no late", async () => {
  const late = () => new Promise<boolean>((resolve) => setTimeout(resolve, 60_000, false));
  const { view, press } = await openPage({}, late);
  await press("Update");
  fireEvent.click(view.getByText("Not now"));
  view.unmount();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(navigator.reset).toHaveBeenCalledTimes(1);
});
