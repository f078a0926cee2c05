/*
 * Plays the part of a page around `SectionPlaces`: `openPage` mounts whatever sections the column
 * lists, `arrive` gives one its content, and `tops` stacks them by their room to find their
 * positions. `load` builds on these to record which visible sections moved. The phone is new for
 * each test but shared by the pages within it, so disposing a page and opening another acts as a
 * restart of the app. Heights are stored only 1000 ms after the last change, so a test that needs
 * them must let that time pass before it disposes the page.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { FakePhone } from "~tests/FakePhone";
import { SectionPlaces } from "./SectionPlaces";

const order: readonly string[] = ["banners", "stories", "cmsMenu", "upcomingEvents", "footer"];
const screen = 600;

/** How high each section is with its content. */
type Heights = Readonly<Record<string, number>>;

let phone: FakePhone;

beforeEach(() => {
  phone = new FakePhone();
});

/** Opens the page. `tops` returns the position of each section that takes space. */
function openPage(sections = order, main?: string, skeletons: Heights = {}) {
  const places = new SectionPlaces(sections, {
    preferences: phone.preferences,
    storageKey: "HEIGHTS",
    main,
  });
  const contents = new Map<string, number>();
  const tops = () => {
    let top = 0;
    return new Map(
      places.column.flatMap(({ id, room }) => {
        // Room is a minimum height, so higher content stretches the section. Without room, a
        // section takes no space, even if its content has arrived.
        const height = room === undefined ? 0 : Math.max(room, contents.get(id) ?? 0);
        top += height;
        return height > 0 ? [[id, top - height] as const] : [];
      }),
    );
  };
  const mounted = new Set<string>();
  const mountNew = () => {
    for (const { id } of places.column) {
      if (mounted.has(id)) continue;
      // Marked first, because the calls below can notify, and this function is a listener.
      mounted.add(id);
      // This must come before `add`: a section that isn't waiting doesn't hold back those below
      // it.
      places.wait(id, id in skeletons ? "skeleton" : undefined);
      places.add(id);
      places.setHeight(id, skeletons[id] ?? 0);
    }
  };
  places.setViewport({ height: screen });
  places.start();
  // Once the first look is over, two screens are filled, 1200 in all. Five unmeasured sections
  // count as 200 each, so all of them are rendered. Tests with a main section let this time pass
  // themselves.
  if (!main) vi.advanceTimersByTime(300);
  places.addListener(mountNew);
  mountNew();
  return {
    places,
    tops,
    arrive(id: string, height: number) {
      contents.set(id, height);
      places.settle(id, height);
    },
  };
}

const heights: Heights = {
  banners: 190,
  stories: 0,
  cmsMenu: 120,
  upcomingEvents: 800,
  footer: 50,
};

/**
 * Each pair of first and last, with the rest in page order between them. If both are the same
 * section, it arrives twice, at the start and at the end.
 */
const orders = order.flatMap((first) =>
  order.map((last) => [first, ...order.filter((id) => id !== first && id !== last), last]),
);

/** Lets the contents arrive in this order, and returns the visible sections that moved for them. */
function load(arrivals: readonly string[], contents: Heights) {
  const page = openPage();
  const moved = new Set<string>();
  for (const id of arrivals) {
    const before = page.tops();
    page.arrive(id, contents[id] ?? 0);
    for (const [other, top] of page.tops()) {
      // A section that has just appeared has no earlier position, and doesn't count as moved.
      const last = before.get(other) ?? top;
      if (top !== last && Math.min(top, last) < screen) moved.add(other);
    }
  }
  return { ...page, moved: [...moved] };
}

test("nothing visible moves, in whatever order contents arrive, in the first run and the next", () => {
  for (const run of ["first", "second"]) {
    for (const arrivals of orders) {
      const { places, tops, moved } = load(arrivals, heights);
      expect(moved, `${run} run, ${arrivals}`).toEqual([]);
      expect(tops()).toEqual(
        new Map([
          ["banners", 0],
          ["cmsMenu", 190],
          ["upcomingEvents", 310],
          ["footer", 1110],
        ]),
      );
      // In the first run, time passes only after the last order, so the orders before it don't
      // leave heights for the next.
      if (run === "second" || arrivals === orders.at(-1)) vi.advanceTimersByTime(1000);
      places.dispose();
    }
  }
});

test("what the last run showed has its room before any answer", () => {
  load(order, heights).places.dispose();
  const first = load(order, heights);
  vi.advanceTimersByTime(1000);
  first.places.dispose();
  const { places, tops } = openPage();
  // The footer is missing because `upcomingEvents` would end at 310 + 800 = 1110, below the
  // screen's 600, and so holds it back.
  expect([...tops().keys()]).toEqual(["banners", "cmsMenu", "upcomingEvents"]);
  places.dispose();
});

test("what turns out to be gone leaves a gap until nobody looks", () => {
  const last = load(order, heights);
  vi.advanceTimersByTime(1000);
  last.places.dispose();
  const { places, tops, moved, arrive } = load(order, { ...heights, banners: 0 });
  expect(moved).toEqual([]);
  arrive("cmsMenu", 0);
  // The gaps of 190 and 120 still add up to 310. Both close once the page is hidden.
  expect(tops().get("upcomingEvents")).toBe(310);
  places.setPageVisible(false);
  expect(tops().get("upcomingEvents")).toBe(0);
  places.dispose();
});

test("it's known when a section has pushed what the player sees", () => {
  const { places } = load(order, heights);
  // `cmsMenu` starts at 190, on the screen; the footer then starts at 190 + 90 + 800 = 1080, below
  // it.
  const push = () => [places.setHeight("cmsMenu", 90), places.setHeight("footer", 90)];
  expect(push()).toEqual([true, false]);
  places.setHeight("cmsMenu", 120);
  places.setPageVisible(false);
  expect(push()).toEqual([false, false]);
  places.dispose();
});

test("nobody waits for ever, and what comes late waits until nobody looks", () => {
  const { places, tops, arrive } = openPage();
  arrive("stories", 100);
  expect([places.isShort, places.hasMore]).toEqual([true, true]);
  vi.advanceTimersByTime(5000);
  expect(places.hasMore).toBe(false);
  expect([...tops().keys()]).toEqual(["stories"]);
  // The banners can't take their place yet, as `stories` below them is visible.
  arrive("banners", 190);
  expect(tops().get("stories")).toBe(0);
  places.setPageVisible(false);
  expect(tops().get("stories")).toBe(190);
  places.dispose();
});

test("a page waits for its main section, and 0.3 s for the others, which then come when nobody looks", () => {
  const { places, tops, arrive } = openPage(["notice", "banners", "methods"], "methods");
  arrive("notice", 90);
  expect([...tops()]).toEqual([["notice", 0]]);
  arrive("methods", 900);
  expect(tops().has("methods")).toBe(false);
  vi.advanceTimersByTime(300);
  expect(tops().get("methods")).toBe(90);
  arrive("banners", 140);
  // Scrolling isn't enough to let the banners in: `methods` reaches from 90 to 990, and is still
  // on the screen.
  places.setViewport({ top: 200 });
  expect(tops().get("methods")).toBe(90);
  places.setPageVisible(false);
  expect(tops().get("methods")).toBe(230);
  // The scroll position moves with the content that was visible.
  expect(places.topToKeep).toBe(340);
  places.dispose();
});

test("a section whose skeleton is as high as its content doesn't hold up the others", () => {
  const { places, tops, arrive } = openPage(order, undefined, { banners: 190 });
  arrive("stories", 100);
  // The skeleton's height counts only after this second; until then, the banners hold back
  // `stories`.
  vi.advanceTimersByTime(1000);
  expect(tops().get("stories")).toBe(190);
  places.dispose();
});

test("the page keeps its end while a section waits once more, as after a login", () => {
  const { places } = load(order, heights);
  // Stores the height 0 for `stories`. Without a stored height, it would hold back the sections
  // below when it waits again.
  vi.advanceTimersByTime(1000);
  places.setViewport({ top: 560 });
  expect(places.hasMore).toBe(false);
  places.wait("stories");
  expect(places.hasMore).toBe(false);
  places.dispose();
});

test("the page goes on to its last section, though those above come late, are empty or never come", () => {
  const above = Array.from({ length: 25 }, (_, index) => `section ${index}`);
  const { places, tops, arrive } = openPage([...above, "footer"]);
  // Repeats every six sections: four never answer, the fifth is empty and the sixth is 300 high.
  const lateHeights = [undefined, undefined, undefined, undefined, 0, 300];
  for (let turn = 0; turn < 10; turn++) {
    // Longer than the timeout of 5000 ms, so sections that were already waiting no longer hold
    // back the others.
    vi.advanceTimersByTime(6000);
    for (const [index, { id }] of places.column.entries()) {
      const height = id === "footer" ? 50 : lateHeights[index % lateHeights.length];
      if (height !== undefined) arrive(id, height);
    }
    // Scrolls to the last section that takes space, so that more are rendered below it.
    places.setViewport({ top: Math.max(0, ...tops().values()) });
  }
  expect([...tops().keys()].at(-1)).toBe("footer");
  expect(places.hasMore).toBe(false);
  places.dispose();
});
