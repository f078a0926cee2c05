import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { appGate } from "@/core/navigation/appGate";
import * as routes from "@/core/navigation/untilUncovered";
import { openOutsideLink } from "./openOutsideLink";

const opened: string[] = [];
const open = (link: string) => void opened.push(link);

beforeEach(() => {
  for (const hurdle of ["start", "login"] as const) appGate.set(hurdle, false);
  vi.spyOn(routes, "readTopRoute").mockReturnValue("payment");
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
  ["lock", true, ["bank://confirm/2"]],
  ["lock", false, []],
  ["question", true, ["bank://confirm/2"]],
  ["question", false, []],
] as const)(
  "beneath a %s, the latest link waits, as long as its page is open: %s",
  async (name, isOpen, links) => {
    const [cover, uncover] = covers[name];
    openOutsideLink("bank://confirm/0", open);
    expect(opened.splice(0)).toEqual(["bank://confirm/0"]);
    cover();
    for (const link of ["bank://confirm/1", "bank://confirm/2", "javascript:alert(1)"]) {
      openOutsideLink(link, open);
    }
    await vi.advanceTimersByTimeAsync(1000);
    expect(opened).toEqual([]);
    vi.spyOn(routes, "isRouteOpen").mockReturnValue(isOpen);
    uncover();
    await vi.advanceTimersByTimeAsync(1000);
    expect(opened).toEqual(links);
  },
);
