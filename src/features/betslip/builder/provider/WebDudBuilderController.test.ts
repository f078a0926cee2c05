/*
 * Follows a bet from the message of the provider's page to its placing. `message` builds what the
 * page would send from the complete `prices`, and each test spoils or replaces just the part that
 * it's about. The reader, the URL and the price text are checked as plain functions, the
 * controller with a fake backend. The last test hands the controller and a sandbox world to
 * `faultTest`, with ways to tap, to see the success alert and to count the bets.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { faultTest } from "~tests/faultTest";
import { describeProviderPrice, readProviderDud } from "./ProviderDud";
import { providerUrl } from "./providerUrl";
import { WebDudBuilderController } from "./WebDudBuilderController";

const prices = {
  ...{ Raw: 2.95, Decimal: 3, Overround: 1.1, DecimalPriceRounded: 3, DecimalPrice: 3 },
  ...{ FractionalPrice: "2/1", AmericanPrice: "+200" },
  ...{ HongKongPrice: 2, MalayPrice: -0.5, IndoPrice: 2 },
};

/**
 * Without a `Selection` the key is left out, not set to undefined. The reader then takes no lines,
 * and `placeDud` recognises the bet by its `uid`.
 */
const message = (uid = "a", details: JsonObject = {}, Selection?: string[]): JsonObject => ({
  betslipUid: uid,
  dudBuilderData: { PriceDetails: { ...prices, ...details }, ...(Selection && { Selection }) },
});

test.each<[what: string, message: unknown, uid: string | undefined]>([
  ["a bet", message(), "a"],
  ["a bet as text", JSON.stringify(message("b", {}, ["Home", "Over 2.5"])), "b"],
  ["broken text", "{", undefined],
  ["no name", message(""), undefined],
  ["a text for a number", message("a", { Raw: "2.95" }), undefined],
  ["a price that pays nothing", message("a", { DecimalPrice: 1 }), undefined],
])("%s from the provider's page", (_what, message, uid) => {
  expect(readProviderDud(message as JsonObject)?.uid).toBe(uid);
});

test("the provider is asked for prices in the player's way, and they are shown as it wrote them", () => {
  const settings = { url: { android: "https://provider.test/page" }, api_key: "k", params: "&a=1" };
  setSiteConfigJson({ betting_options: { betting_modes: { dud_builder: settings } } });
  const dud = readProviderDud(message());
  // 6 and -1 belong to no format. Both the URL and the text must then fall back to decimal, or the
  // player would see another price than was asked for.
  const ways = [0, 1, 2, 3, 4, 5, 6, -1].map((format) => [
    new URL(providerUrl(9, format)).searchParams.get("odds"),
    describeProviderPrice(dud!.prices, format),
  ]);
  expect(providerUrl(9, 0)).toBe(
    "https://provider.test/page?key=k&fixtureid=9&culture=en-US&odds=DecimalPrice&a=1",
  );
  expect(ways).toEqual([
    ["DecimalPrice", "3.00"],
    ["FractionalPrice", "2/1"],
    ["AmericanPrice", "+200"],
    ["HongKongPrice", "2.00"],
    ["MalayPrice", "-0.50"],
    ["IndoPrice", "2.00"],
    ["DecimalPrice", "3.00"],
    ["DecimalPrice", "3.00"],
  ]);
  // -1 / 38.3 is about -0.0261097. Two digits would make it -0.03, so prices between -0.1 and 0
  // get five: -0.02611.
  const high = readProviderDud(message("a", { DecimalPrice: 39.3001, MalayPrice: -1 / 38.3 }));
  const texts = [0, 4].map((format) => describeProviderPrice(high!.prices, format));
  expect(texts).toEqual(["39.30", "-0.02611"]);
});

test("the page can't put another bet in the place of the one that the player looks at", async () => {
  const builder = new WebDudBuilderController(new FakeBackend());
  // Not awaited: the bet is stored before the method first waits, and it's only cleared after the
  // wait for the sheet. So the second message finds it still there.
  builder.setProviderDud(message("seen"), "Kites v Ironworks");
  builder.setProviderDud(message("swapped", { DecimalPrice: 1.5 }), "Kites v Ironworks");
  expect(builder.providerDud?.uid).toBe("seen");
  builder.dispose();
});

test("whatever goes wrong, a bet of the provider's is placed once", () =>
  faultTest({
    command: "sport_cast_create_dud",
    start(backend, world) {
      const game = world.sport.add(1, 60);
      world.sport.store.change(game.item, { sportcast_id: 5 });
      const url = "/bet-builder?key=k&fixtureid=5";
      const page = world.routes.answer({ method: "GET", url, host: "sandbox" });
      const uid = /built-\d+/.exec(String(page?.body))![0];
      const builder = new WebDudBuilderController(backend);
      // Goes straight to `placeDud`, so `providerDud` stays undefined and no sheet is closed here.
      const dud = { ...readProviderDud(message(uid))!, game: "Kites v Ironworks" };
      return {
        tap: () => builder.placeDud(dud, new Decimal(5)),
        isToldDone: () =>
          alertQueue.alerts.some(({ title }) => title === "DUD_BUILDER.DUD_SUCCESS.TITLE"),
        dispose: () => builder.dispose(),
      };
    },
    countDone: (world) => world.players.get("demo")!.bets.size,
  }));
