/*
 * Checks the order of the two teams in a right-to-left layout, where a plain row starts on the
 * right. A live game needs the reversed row to get its first child, the home team, to the left.
 */
import { expect, test } from "vitest";
import { IsRightToLeftContext } from "@/core/platform/IsRightToLeftContext";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { sampleGame } from "./sampleGame";
import { TeamsAcross } from "./TeamsAcross";

test.each([
  { isLive: true, direction: "row-reverse" },
  { isLive: false, direction: "row" },
])("in Arabic, the home team is on the left while the game is live: $isLive", (expected) => {
  // Taken apart here, since the title reads `$isLive` from the whole object.
  const { isLive, direction } = expected;
  const game = sampleGame({ sportId: 1, teams: ["Kites", "Owls"], state: "set1" });
  const { container } = renderWith(
    [sessionOf(new FakePlayer())],
    <IsRightToLeftContext value>
      <TeamsAcross fields={{ ...game, isLive }} />
    </IsRightToLeftContext>,
  );
  expect(getComputedStyle(container.firstElementChild!).flexDirection).toBe(direction);
});
