/*
 * Checks how links to other apps wait while a lock or an alert covers the page. Each case opens
 * one link uncovered, sends three more under a cover, then changes the page or the player before
 * uncovering. What ends up in the shared `opened` list shows whether the waiting link survived.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { appGate } from "@/core/navigation/appGate";
import * as routes from "@/core/navigation/untilPageFocused";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { openOutsideLink } from "./openOutsideLink";

const opened: string[] = [];
const open = (link: string) => void opened.push(link);

beforeEach(() => {
  for (const hurdle of ["start", "login"] as const) appGate.set(hurdle, false);
  vi.spyOn(routes, "readTopRoute").mockReturnValue("payment");
  setCurrentUserId("7");
});
afterEach(() => {
  vi.restoreAllMocks();
  opened.length = 0;
});

const covers = {
  lock: [() => appGate.set("lock", true), () => appGate.set("lock", false)],
  question: [() => showAlert("Still there?"), () => alertQueue.reset()],
} as const;

test.each([
  ["lock", "the page and the player", ["bank://confirm/2"]],
  ["lock", "the page", []],
  ["lock", "the player", []],
  ["question", "the page and the player", ["bank://confirm/2"]],
  ["question", "the player", []],
] as const)(
  "beneath a %s, the latest link waits for its page and its player; %s stayed",
  async (name, stayed, links) => {
    const [cover, uncover] = covers[name];
    openOutsideLink("bank://confirm/0", open);
    // Besides checking the first link, `splice(0)` empties the list, so later checks see just the
    // links sent under the cover.
    expect(opened.splice(0)).toEqual(["bank://confirm/0"]);
    cover();
    for (const link of ["bank://confirm/1", "bank://confirm/2", "javascript:alert(1)"]) {
      openOutsideLink(link, open);
    }
    await vi.advanceTimersByTimeAsync(1000);
    expect(opened).toEqual([]);
    vi.spyOn(routes, "isRouteOpen").mockReturnValue(stayed.includes("page"));
    if (!stayed.includes("player")) setCurrentUserId();
    uncover();
    await vi.advanceTimersByTimeAsync(1000);
    expect(opened).toEqual(links);
  },
);
