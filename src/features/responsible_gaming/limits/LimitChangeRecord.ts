import { at, decimal, type Infer, integer, object, optional, text } from "@/core/parsing/schemas";

const shape = {
  id: at("Id", optional(integer())),
  periodType: at("PeriodType", optional(integer())),
  limit: at("Limit", optional(decimal())),
  /** In seconds since 1970. */
  created: at("Created", optional(integer())),
  typeName: at("TypeName", optional(text())),
  periodTypeName: at("PeriodTypeName", optional(text())),
  productCategoryName: at("ProductCategoryName", optional(text())),
};

/** A limit that the player has set before. The names are the backend's own. */
export type LimitChangeRecord = Infer<typeof shape>;

export const readLimitChangeRecord = object(shape);
