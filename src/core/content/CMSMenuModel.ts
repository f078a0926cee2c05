import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import {
  each,
  type Infer,
  integer,
  list,
  optional,
  type Schema,
  strippedText,
  text,
} from "../parsing/schemas";
import { type CmsBadge, readCmsBadges } from "./CmsBadge";
import { cmsVisibility } from "./CmsVisibility";
import { cmsItem, cmsList, cmsText } from "./cmsSchemas";

const types = ["content", "product", "game", "group", "url", "integration"] as const;

/**
 * The type decides what `value` is. "content": a page's slug. "product": its key. "game": its id.
 * "group": nothing. "url": a link. "integration": the key of a third-party product.
 */
export type CmsMenuItemType = (typeof types)[number];

const fields = {
  id: integer(),
  title: strippedText(),
  value: cmsText,
  customProfileTypes: list(integer()),
  showTo: cmsVisibility,
  target: text(),
  depositType: optional(integer()),
  firstDeposit: integer(),
};

const integration = {
  value: cmsText,
  ...each(integer(), "productType", "productUrlType"),
  ...each(text(), "productUrl", "productUrlSubdomain"),
  productParams: cmsList(cmsItem({ key: cmsText, value: cmsText })),
  profileActionType: integer(),
};

/** How to open a third-party product. */
export type CMSMenuIntegrationData = Infer<typeof integration>;
export type CMSMenuIntegrationParam = CMSMenuIntegrationData["productParams"][number];

/** One button of a menu, or a group of them. */
export interface CMSMenuModel extends Omit<Infer<typeof fields>, "depositType"> {
  /** `undefined` for types that the app doesn't know: such items aren't shown. */
  readonly type?: CmsMenuItemType;
  readonly children: readonly CMSMenuModel[];
  readonly badges: readonly CmsBadge[];
  readonly integrationData?: CMSMenuIntegrationData;
}

const readFields = cmsItem(fields);
const readIntegration = cmsItem(integration);

export const cmsMenuItem: Schema<CMSMenuModel> = (raw, path) => {
  const { depositType, firstDeposit, ...rest } = readFields(raw, path);
  const item: JsonObject = isJsonObject(raw) ? raw : {};
  const code = typeof item.type === "string" ? item.type.toLowerCase() : "";
  const type = types.find((type) => type === code);
  return {
    ...rest,
    type,
    firstDeposit: depositType ?? firstDeposit,
    children: cmsList(cmsMenuItem)(item.children, `${path}.children`),
    badges: readCmsBadges(item.badge),
    integrationData: type === "integration" ? readIntegration(raw, path) : undefined,
  };
};
