import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, decimal, integer, list, type ValueOf } from "@/core/parsing/kinds";

const fields = {
  id: at("Id", integer()),
  created: at("Created", integer()), // in seconds
  delivered: at("Delivered", integer()), // 0 until then
  state: at("State", integer()),
  price: at("Price", decimal()), // in points
};

/** Something from the shop that the player has ordered. */
export type ShopOrder = ValueOf<typeof fields>;

const readOrders = list(fields);

export const readShopOrders = ({ data }: Pick<CustomCorvexAnswer, "data">): readonly ShopOrder[] =>
  readOrders(data.data, "shop orders");
