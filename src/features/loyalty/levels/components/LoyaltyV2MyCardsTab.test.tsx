/*
 * Checks that the benefits tab shows both copies of a benefit listed for two groups after the
 * filter has changed.
 */
import { act } from "@testing-library/react";
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import { LoyaltyV2MyCardsTab } from "./LoyaltyV2MyCardsTab";

const audience = { revision: 0, addListener: () => () => undefined };

test("a benefit of two groups is shown twice, whatever was shown before", () => {
  const player = new FakePlayer();
  player.load({ loyalty_level_id: 7 });
  const loyalty = new LoyaltyBenefitsController(
    new FakeBackend(),
    player,
    audience,
    () => () => undefined,
  );
  const rest = { minOrder: 0, maxOrder: 0, description: "", info: "", levelColor: "" };
  const shared = { ...rest, id: 2, title: "Cashback", lpMinId: 7, lpMaxId: 9 };
  // The copies are separate objects with the same id, as expandBenefitsByGroup makes them. At
  // level 7 the filter drops Welcome, which covers only level 1, and must keep both Cashbacks,
  // which cover 7 to 9.
  loyalty.benefits = [
    { ...rest, id: 1, title: "Welcome", lpMinId: 1, lpMaxId: 1 },
    { ...shared },
    { ...shared },
  ];
  // Set by hand, as the test loads no benefits and the tab passes this status to PageContent.
  loyalty.siteBenefits.status = "loaded";
  const view = renderWith([loyalty], <LoyaltyV2MyCardsTab />);
  act(() => loyalty.setCardFilter("available"));
  expect(view.getAllByText("Cashback")).toHaveLength(2);
  view.unmount();
  loyalty.dispose();
});
