/*
 * Plays two groups of stories by clock and by taps, and checks the position, the closing and what
 * counts as viewed. Before each test, the groups go into a cache on a fake phone and `fetch` is
 * made to fail, so the controller has just the cached groups to show. The page then opens at group
 * 1.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { ContentCache } from "@/core/content/ContentCache";
import { CmsStoriesController } from "@/features/content/CmsStoriesController";
import { ViewedStoriesStore } from "@/features/content/ViewedStoriesStore";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { StoryViewerPage } from "./StoryViewerPage";

/**
 * Includes everybody and never reports a change.
 */
const everybody = {
  revision: 0,
  player: { id: "" },
  includes: () => true,
  addListener: () => () => undefined,
} as unknown as ContentAudience;

let phone: FakePhone;
let stories: CmsStoriesController;
const close = vi.fn();

/** Two groups, of two stories and of one. */
beforeEach(async () => {
  phone = new FakePhone();
  const src = "https://media.test/story.png";
  // Without an `href`, a story has no button to see more. Story 12 alone gets one.
  const storyOf = (id: number, href = "") => ({ id, title: `Story ${id}`, src, href });
  const last = new ContentCache(phone.preferences);
  // The cache is filled and `fetch` replaced before the controller starts, as it would otherwise
  // find no groups.
  last.save("stories", [
    { id: 1, title: "Cup final", stories: [storyOf(11), storyOf(12, "dud://app/live/")] },
    { id: 2, title: "New games", stories: [storyOf(21)] },
  ]);
  vi.stubGlobal("fetch", async () => new Response("", { status: 500 }));
  stories = new CmsStoriesController(everybody, last, new ViewedStoriesStore(phone.preferences));
  stories.start();
  close.mockReset();
  renderWith(
    [stories],
    <StoryViewerPage name="StoryViewerPage" arguments={{ groupId: 1 }} close={close} />,
  );
  // Lets promises that are already under way settle before a test looks at the page.
  await act(() => vi.advanceTimersByTimeAsync(0));
});

afterEach(() => {
  stories.dispose();
  vi.unstubAllGlobals();
});

const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const tap = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const position = () => screen.getByRole("img", { name: /^\d\/\d$/ }).getAttribute("aria-label");

test("stories go on by themselves, but not while a finger holds them", () => {
  wait(4900);
  expect(position()).toBe("1/2");
  const next = screen.getByRole("button", { name: "CMS.STORIES.NEXT" });
  fireEvent.mouseDown(next, { button: 0 });
  // Ends at 4980 ms, short of the story's 5000. It's an `act` of its own, so the hold is rendered
  // and the story's timer stopped before the long wait; in a single wait, the timer would fire
  // first.
  wait(80);
  wait(20_000);
  expect(position()).toBe("1/2");
  fireEvent.mouseUp(next, { button: 0 });
  // At most 100 ms of the story are left after the hold, so 200 are enough to reach the next one.
  wait(200);
  expect(position()).toBe("2/2");
  tap("CMS.STORIES.PREVIOUS");
  expect(position()).toBe("1/2");
});

test("after the last story comes the next group with something new, then the end", () => {
  expect(screen.queryByRole("button", { name: "CMS.STORIES.SEE_MORE" })).toBeNull();
  tap("CMS.STORIES.NEXT");
  screen.getByRole("button", { name: "CMS.STORIES.SEE_MORE" });
  tap("CMS.STORIES.NEXT");
  screen.getByText("New games");
  tap("CMS.STORIES.NEXT");
  expect(close).toHaveBeenCalledTimes(1);
  // Reads through a new store on the same preferences, so the groups must really have been saved.
  expect(new ViewedStoriesStore(phone.preferences).readViewedGroups()).toEqual([1, 2]);
});

test("who leaves a group early finds it as new as before", () => {
  tap("CMS.STORIES.CLOSE");
  expect(close).toHaveBeenCalledTimes(1);
  // Story 12 hasn't been on screen, so the group isn't completed, and one of its two stories is
  // still new.
  expect(stories.isGroupViewed(1)).toBe(false);
  expect(stories.unviewedStories(1)).toHaveLength(1);
});
