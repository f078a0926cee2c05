import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, integer, list, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable, money } from "@/core/parsing/readEach";

const fields = {
  id: at("Id", integer()),
  created: at("Created", integer()), // in seconds
  delivered: at("Delivered", integer()), // 0 until then
  state: at("State", integer()),
  price: at("Price", money), // in points
};

/** Something from the shop that the player has ordered. */
export type ShopOrder = ValueOf<typeof fields>;

const readOrders = listOfReadable(list(fields));

export const readShopOrders = ({ data }: Pick<CustomCorvexAnswer, "data">): readonly ShopOrder[] =>
  readOrders(data.data, "shop orders");
