/*
 * Takes ShopOrders through a load, two changes of filter and a reset, and checks the requests it
 * sends to a fake backend. Each change has to send exactly one request.
 */
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { defaultShopOrderFilter, shopOrderStateOptions } from "./ShopOrderFilter";
import { ShopOrders } from "./ShopOrders";

/**
 * Picks by position, skipping the second and third options, so it depends on their order.
 */
const [all, , , delivered] = shopOrderStateOptions;

/**
 * A time without a zone is read as local, so the expected bounds follow the zone of the machine.
 */
const seconds = (time: string) => new Date(time).getTime() / 1000;

test("orders of the latest day are shown, or of the days that were chosen with the last one whole", () => {
  const backend = new FakeBackend();
  const orders = new ShopOrders(backend);
  const now = Math.round(Date.now() / 1000);
  // Ends a day from now: if the phone's clock is slow, an order made just now lies in its future.
  const latestDay = { created_start: now - 86_400, created_end: now + 86_400 };
  const asked = () => backend.takeSent().map(({ params }) => params);

  orders.list.load();
  expect(asked()).toEqual([{ ...latestDay, state: "NULL" }]);
  backend.answer("GET_SHOP_ORDERS", { data: [{ Id: 7, State: 1, Price: 900.5 }] });
  // The answer has no Delivered, which reads as 0: not delivered yet.
  expect(orders.list.value).toMatchObject([{ id: 7, delivered: 0 }]);

  orders.applyShopOrderFilter({ state: delivered });
  // No answer has come for the new filter, and the orders of the former one are already gone.
  expect([orders.list.value, asked()]).toEqual([[], [{ ...latestDay, state: "3" }]]);
  orders.applyShopOrderFilter({
    state: all,
    dateRange: { start: "2026-03-13", end: "2026-03-14" },
  });
  expect(asked()).toEqual([
    {
      created_start: seconds("2026-03-13T00:00:00"),
      created_end: seconds("2026-03-15T00:00:00") - 1,
      state: "NULL",
    },
  ]);
  orders.forget();
  expect([orders.filter, orders.list.status]).toEqual([defaultShopOrderFilter, "init"]);
  orders.dispose();
});
