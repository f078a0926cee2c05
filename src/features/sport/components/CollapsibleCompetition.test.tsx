/*
 * Taps the header of an open competition twice, and checks both what is shown and what the parent
 * is told.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { AppText } from "@/ui_kit/text/AppText";
import { CollapsibleCompetition } from "./CollapsibleCompetition";

test("a tap on the header hides the games, another one brings them back", () => {
  const onToggle = vi.fn();
  const competition = { competitionId: 1, sportId: 1, regionName: "Southmark", gamesCount: 1 };
  render(
    <CollapsibleCompetition {...competition} name="Cup" onToggle={onToggle}>
      <AppText role="note">Kestrel Vale</AppText>
    </CollapsibleCompetition>,
  );
  const tap = () => {
    fireEvent.click(screen.getByRole("button"));
    // Runs the timers that the tap has started, so that the queries see the settled state.
    act(() => vi.runAllTimers());
  };
  tap();
  expect(screen.queryByRole("note")).toBeNull();
  tap();
  expect(screen.getByRole("note").textContent).toBe("Kestrel Vale");
  // The argument says whether the games are now collapsed.
  expect(onToggle.mock.calls).toEqual([[true], [false]]);
});
