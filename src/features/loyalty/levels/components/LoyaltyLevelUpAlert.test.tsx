/*
 * Checks which name the alert shows for a new level, once with a group that holds it and once
 * without. The groups come from the controller's last argument and the backend's levels from a
 * faked answer.
 */
import { act } from "@testing-library/react";
import { expect, test } from "vitest";
import { setTexts } from "@/core/localization/translate";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import texts from "../texts/en.json";
import { LoyaltyLevelUpAlert } from "./LoyaltyLevelUpAlert";

const audience = { revision: 0, addListener: () => () => undefined };
const level = { id: 1, alias: "I", order: 1, minPoint: 0, maxPoint: 9 };
const names = { alias: "Tin", title: "Tin", src: "", levelColor: "" };
/**
 * Level 1 is both the first and the last of the only group; level 7 is in none.
 */
const group = { id: 1, order: 1, ...names, items: [level], first: level, last: level };

test.each([
  ["by its group", 1, "Tin I"],
  ["as the backend calls it, where no group holds it", 7, "Secret"],
])("a new level is announced %s", async (_, levelId, name) => {
  setTexts(texts);
  const backend = new FakeBackend();
  const loyalty = new LoyaltyBenefitsController(
    backend,
    new FakePlayer(),
    audience,
    () => () => undefined,
    async () => [group],
  );
  await loyalty.groups.load();
  const view = renderWith([loyalty], <LoyaltyLevelUpAlert levelId={levelId} />);
  // Answered after the render, as the alert starts watching the extended info only when mounted.
  // The backend calls level 1 "Other", so "Tin I" can come only from the group.
  act(() =>
    backend.answer("GET_EXTENDED_LOYALTY_INFO", {
      details: {
        LoyaltyLevels: [
          { Id: 1, Name: "Other" },
          { Id: 7, Name: "Secret" },
        ],
      },
    }),
  );
  expect(view.container.textContent).toContain(name);
  view.unmount();
  loyalty.dispose();
});
