import type { Decimal } from "decimal.js";
import type { JsonMap } from "@/core/backend/protocol";
import {
  at,
  decimal,
  each,
  flag,
  integer,
  type Kind,
  list,
  map,
  optional,
  text,
  type ValueOf,
} from "../parsing/kinds";
import { groupOfReadable, listOfReadable, readEach } from "../parsing/readEach";
import { cmsLicences } from "./cmsLicences";

const readFooter = groupOfReadable({
  showSeparatelyBonuses: at("showSeparatelyBonuses", flag()),
  showRegulationMessageInPopup: at("promotions.showRegulationMessageInPopup", flag()),
  licences: at("", cmsLicences),
});

const footer: Kind<ReturnType<typeof readFooter>> = (found, path) => {
  const { app, footer } = map()(found, path);
  return readFooter(app ?? footer, "app");
};

const percentByCurrency: Kind<ReadonlyMap<string, Decimal>> = (found, path) => {
  const entries = Object.entries(map()(found, path));
  return new Map(entries.map(([code, tax]) => [code, decimal(0)(tax, `${path}.${code}`)]));
};

const paymentTaxes = listOfReadable(list({ id: integer(), taxes: percentByCurrency })); // by payment method

const settings = {
  footer: at("", footer),
  sportsbook: { sportDraw: at("dudHistory.sportDraw", optional(map())) },
  casino: { enableExchangeShopInLoyalty: at("enableExchangeShopInLoyalty", flag()) },
  payment: {
    paymentMethodTaxMaps: at(
      "paymentMethodTaxMaps",
      groupOfReadable(each(paymentTaxes, "deposit", "withdraw")),
    ),
  },
  legitimuz: {
    enableRequestGeolocation: at("enableRequestGeolocation", optional(flag())),
    apiUrl: at("apiUrl", optional(text())),
    token: optional(text()), // for the identity check's own pages, and nowhere else
  },
};

/** The switches and lists that a partner's content editors change. */
export type CmsSettings = ValueOf<typeof settings>;
export type CMSConfigPaymentModel = CmsSettings["payment"];
export type CMSConfigLegitimuzModel = CmsSettings["legitimuz"];

/** A slip of the editors in one of them mustn't cost the others. */
export const parseCmsSettings = (document: JsonMap): CmsSettings =>
  readEach(settings, document, "settings of the content service");
