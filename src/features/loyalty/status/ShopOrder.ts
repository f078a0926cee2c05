import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { lenientList, money } from "@/core/parsing/readLenient";
import { at, type Infer, integer, list } from "@/core/parsing/schemas";

const fields = {
  id: at("Id", integer()),
  created: at("Created", integer()), // in seconds
  delivered: at("Delivered", integer()), // 0 until delivered
  state: at("State", integer()),
  price: at("Price", money), // in points
};

/** Something from the shop that the player has ordered. */
export type ShopOrder = Infer<typeof fields>;

const readOrders = lenientList(list(fields));

export const readShopOrders = ({ data }: Pick<CustomCorvexAnswer, "data">): readonly ShopOrder[] =>
  readOrders(data.data, "shop orders");
