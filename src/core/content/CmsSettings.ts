import type { Decimal } from "decimal.js";
import type { JsonObject } from "@/core/backend/protocol";
import { lenientList, lenientObject, readLenient } from "../parsing/readLenient";
import {
  at,
  boolean,
  decimal,
  each,
  type Infer,
  integer,
  jsonObject,
  list,
  optional,
  type Schema,
  text,
} from "../parsing/schemas";
import { cmsLicences } from "./cmsLicences";

const readFooter = lenientObject({
  showSeparatelyBonuses: at("showSeparatelyBonuses", boolean()),
  showRegulationMessageInPopup: at("promotions.showRegulationMessageInPopup", boolean()),
  licences: at("", cmsLicences),
});

const footer: Schema<ReturnType<typeof readFooter>> = (raw, path) => {
  const { app, footer } = jsonObject()(raw, path);
  return readFooter(app ?? footer, "app");
};

const percentByCurrency: Schema<ReadonlyMap<string, Decimal>> = (raw, path) => {
  const entries = Object.entries(jsonObject()(raw, path));
  return new Map(entries.map(([code, tax]) => [code, decimal(0)(tax, `${path}.${code}`)]));
};

/** The taxes on each payment method, by its id. */
const paymentTaxes = lenientList(list({ id: integer(), taxes: percentByCurrency }));

const settings = {
  footer: at("", footer),
  sportsbook: { sportDraw: at("dudHistory.sportDraw", optional(jsonObject())) },
  casino: { enableExchangeShopInLoyalty: at("enableExchangeShopInLoyalty", boolean()) },
  payment: {
    paymentMethodTaxMaps: at(
      "paymentMethodTaxMaps",
      lenientObject(each(paymentTaxes, "deposit", "withdraw")),
    ),
  },
  legitimuz: {
    enableRequestGeolocation: at("enableRequestGeolocation", optional(boolean())),
    apiUrl: at("apiUrl", optional(text())),
    token: optional(text()), // access token of the location check: only for its own web page
  },
};

/** The switches and lists that a partner's content editors change. */
export type CmsSettings = Infer<typeof settings>;
export type CMSConfigPaymentModel = CmsSettings["payment"];
export type CMSConfigLegitimuzModel = CmsSettings["legitimuz"];

/** An invalid setting gets its default, so that an editor's mistake doesn't affect the others. */
export const parseCmsSettings = (document: JsonObject): CmsSettings =>
  readLenient(settings, document, "settings of the content service");
