/*
 * Runs the controllers for header notices and for what's new against a stubbed fetch. The fake
 * phone's preferences outlive a controller, so a second controller on the same phone plays the
 * next start of the app. Covered are who sees a notice, what stays dismissed, what shows when the
 * server fails, and when a new language causes another load.
 */
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { reconnects } from "@/core/http/reconnects";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { CmsNotificationsController } from "./CmsNotificationsController";
import { WhatsNewController } from "./WhatsNewController";

const on = { enabled: true };

/**
 * Calls answer for each request, because the body of a Response can be read only once.
 */
const serve = (answer: () => Response) => vi.stubGlobal("fetch", async () => answer());
/**
 * Lets waiting promises finish without moving the clock.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

afterEach(() => vi.unstubAllGlobals());

test("the notice is for whoever uses the app, at once at the next start, until it is read", async () => {
  const phone = new FakePhone();
  setSiteConfigJson({ cms: { notifications: on } });
  // The entry whose id is an object must drop out without taking the others along. showTo 2 means
  // guests and 1 means players who are logged in; without it, the notice is for both.
  const data = [
    { id: 1, title: "Guests", showTo: 2 },
    { id: {}, title: "An editor's mistake" },
    { id: 2, title: "Players", showTo: 1 },
    { id: 3, title: "All" },
  ];
  serve(() => Response.json({ data }));
  const player = new FakePlayer();
  const start = () => {
    const notices = new CmsNotificationsController(player, phone.preferences);
    notices.start();
    return notices;
  };
  const first = start();
  // Nothing is stored at the first start, and fetch hasn't answered yet.
  expect(first.headerNotification).toBeUndefined();
  await settle();
  expect(first.headerNotification?.title).toBe("Guests");
  // A player whose login the phone remembers counts as logged in.
  player.playerId = "7";
  expect(first.headerNotification?.title).toBe("Players");
  first.dismiss(2);
  expect(first.headerNotification?.title).toBe("All");
  first.dispose();

  // From here on the server fails, so what the second controller shows comes from the preferences.
  // They also hold the dismissal of notice 2, or "Players" would be back.
  serve(() => new Response("", { status: 500 }));
  const second = start();
  expect(second.headerNotification?.title).toBe("All");
  await settle();
  expect(second.headerNotification?.title).toBe("All");
  second.dispose();
});

test("notes that are put away stay away, and aren't counted when they are gone", async () => {
  const { preferences } = new FakePhone();
  setSiteConfigJson({ cms: { whats_new_notifications: on } });
  // Hidden ids are stored as text, while the feed has numbers: "99" must still hide the item 99.
  preferences.save("NOTIFICATIONS_SHOW", ["97", "98", "99"]);
  serve(() => new Response("", { status: 500 }));
  const whatsNew = new WhatsNewController(preferences);
  whatsNew.start();
  await settle();
  expect(whatsNew.status).toBe("error");

  serve(() => Response.json({ data: [{ id: 1 }, { id: 2 }, { id: 99 }] }));
  whatsNew.load();
  await settle();
  whatsNew.hideWhatsNewItem(2);
  // Hiding the same note twice must store its id only once.
  whatsNew.hideWhatsNewItem(2);
  expect(whatsNew.items.map(({ id }) => id)).toEqual([1]);
  expect(preferences.read("NOTIFICATIONS_SHOW", [])).toEqual(["97", "98", "99", "2"]);
  whatsNew.dispose();
});

test("a new language reloads the texts, for guests too", async () => {
  setSiteConfigJson({ cms: { notifications: on } });
  // Answers by the language in the address, so the title tells which address was loaded.
  const fetch = vi.fn(async (url: string) => {
    const title = url.includes("/ger/") ? "Neues" : "News";
    return Response.json({ data: [{ id: 1, title }] });
  });
  vi.stubGlobal("fetch", fetch);
  const notices = new CmsNotificationsController(new FakePlayer(), new FakePhone().preferences);
  notices.start();
  await settle();
  expect(notices.headerNotification?.title).toBe("News");
  setCurrentLanguageKey("de_DE");
  // The first reconnect finds a changed address and loads. The second finds the same address and
  // doesn't, which makes two requests together with the one at the start.
  for (const _break of ["the language's own", "another one"]) {
    reconnects.add();
    await settle();
  }
  expect([notices.headerNotification?.title, fetch.mock.calls.length]).toEqual(["Neues", 2]);
  notices.dispose();
});
