/*
 * Checks where players find themselves in the ranking, from the backend's raw answer through the
 * parser to the text of the rendered rows.
 */
import { render } from "@testing-library/react";
import { Fragment } from "react";
import { expect, test } from "vitest";
import { parseTournamentStats } from "../TournamentDetails";
import { makeRankingRows } from "./tournamentRows";

const player = (PlayerId: number, Place: number, Amount: number) => ({
  PlayerId,
  Place,
  Amount,
  ExternalIdMasked: `${PlayerId}**`,
});
const top = [player(7, 1, 150), player(8, 2, 12.25)];

// A row reads as place, name and points run together: "17**150.0" is place 1, player "7**" and
// 150.0 points.
test.each([
  ["at their place and first", top, top[1], ["2ME12.25", "17**150.0", "2ME12.25"]],
  ["once, if they lead", top, top[0], ["1ME150.0", "28**12.25"]],
  ["nowhere, if they don't take part", top, null, ["17**150.0", "28**12.25"]],
  ["nowhere, if nobody has points", [], top[0], []],
])("players find themselves %s", (_, players, own, expected) => {
  const data = {
    result: [{ TopPlayerList: { TopPlayerList: players, CurrentPlayer: own ?? null } }],
  };
  // The first row is the header, so it's left out.
  const rows = makeRankingRows(parseTournamentStats({ data })).slice(1);
  const read = rows.map(({ id, content }) => {
    // The player's own row has a translation key for a name, which is cut down to "ME".
    const view = render(<Fragment key={id}>{content}</Fragment>);
    return view.container.textContent?.replace(/TOURNAMENTS[A-Z._]+\.ME/, "ME");
  });
  expect(read).toEqual(expected);
});
