import type { JsonObject } from "../../src/core/backend/protocol";

/** Path prefix of everything that the content service offers for the casino. */
export const catalogRoot = "/api/public/v1/:language/casino/partners/:partner/platforms/:platform";

const pageSize = 24;

/** One page of a long list. Pages count from 1. */
export const pageOf = <Item>(
  items: readonly Item[],
  page: string | undefined,
  tell: (item: Item) => JsonObject,
): JsonObject => {
  const currentPage = Number(page);
  return {
    data: items.slice((currentPage - 1) * pageSize, currentPage * pageSize).map(tell),
    total: items.length,
    currentPage,
    lastPage: Math.max(1, Math.ceil(items.length / pageSize)),
  };
};
