/*
 * Follows one list of teams through adding, removing and adding again. Timers are run by hand, so
 * the test can look at the moment between a tap and the end of the collapse.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { AppText } from "@/ui_kit/text/AppText";
import { MyTeamsList } from "./MyTeamsList";

test("teams come to their place, and a tapped one goes before the page hears of it", () => {
  const [ada, bo, cy] = ["Ada", "Bo", "Cy"].map((name, id) => ({ id, name }));
  const onRemoved = vi.fn();
  const list = (teams: readonly { readonly id: number; readonly name: string }[]) => (
    <MyTeamsList
      teams={teams}
      renderTeam={({ name }) => <AppText>{name}</AppText>}
      onRemoved={onRemoved}
    />
  );
  const names = () => screen.getAllByRole("button").map((row) => row.textContent);

  const { rerender } = render(list([ada!, cy!]));
  // Bo arrives between two existing rows, which tells apart inserting in place from appending.
  rerender(list([ada!, bo!, cy!]));
  act(() => vi.runAllTimers());
  expect(names()).toEqual(["Ada", "Bo", "Cy"]);

  fireEvent.click(screen.getByRole("button", { name: "Bo" }));
  expect(onRemoved).not.toHaveBeenCalled();
  act(() => vi.runAllTimers());
  expect(onRemoved).toHaveBeenCalledExactlyOnceWith(bo);
  // The teams prop still contains Bo here, as onRemoved is a mock that changes nothing. The row
  // stays away because the list remembers the removal itself.
  expect(names()).toEqual(["Ada", "Cy"]);

  rerender(list([bo!, cy!]));
  act(() => vi.runAllTimers());
  expect(names()).toEqual(["Bo", "Cy"]);
});
