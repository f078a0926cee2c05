/*
 * Checks when the external bet builder is offered for a game. The base game and settings meet
 * every condition, and each row changes at most one thing, so a refusal points to a single
 * condition. The settings are shared by the whole module and read on each call, so they're set
 * before it.
 */
import { expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { isDudBuilderAvailableForGame } from "./dudBuilders";

const game = { sportId: 3, type: 2, sportcastId: 9 };

test.each<[why: string, isAvailable: boolean, game: Partial<typeof game>, settings?: JsonObject]>([
  ["an upcoming game that the provider knows", true, {}],
  ["a game that it doesn't know", false, { sportcastId: 0 }],
  ["a live game", false, { type: 1 }],
  ["a sport that the backend combines itself", false, { sportId: 1 }],
  ["one of the chosen sports", true, {}, { enabled_sports: [3, 4] }],
  ["another sport", false, {}, { enabled_sports: [4] }],
  ["a site without it", false, {}, { enabled: false }],
])("%s has the provider's bet builder: %j", (_why, isAvailable, given, settings) => {
  // The case's settings are spread last, so that `enabled: false` can override the default.
  const dud_builder = { enabled: true, native_allowed: { enabled: true }, ...settings };
  setSiteConfigJson({ betting_options: { betting_modes: { dud_builder } } });
  // With the native builder on as well, sport 1 is refused here, while sport 3 isn't affected.
  setPartnerConfig({ ...defaultPartnerConfig, dudBuilderEnabled: true, dudBuilderIhEnabled: true });
  const { sportId, type, sportcastId } = { ...game, ...given };
  const sport = { id: sportId, name: "", alias: "", order: 0, type: 2 };
  expect(isDudBuilderAvailableForGame({ sport, type, sportcastId } as never)).toBe(isAvailable);
});
