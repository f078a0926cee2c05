import type { Decimal } from "decimal.js";
import type { JsonMap } from "@/core/backend/protocol";
import {
  at,
  decimal,
  flag,
  group,
  integer,
  type Kind,
  list,
  map,
  optional,
  text,
  type ValueOf,
} from "../parsing/kinds";
import { cmsLicences } from "./cmsLicences";

const readFooter = group({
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

const paymentTaxes = list({ id: integer(), taxes: percentByCurrency }); // by payment method

const settings = group({
  footer: at("", footer),
  sportsbook: { sportDraw: at("dudHistory.sportDraw", optional(map())) },
  casino: { enableExchangeShopInLoyalty: at("enableExchangeShopInLoyalty", flag()) },
  payment: {
    paymentMethodTaxMaps: at("paymentMethodTaxMaps", {
      deposit: paymentTaxes,
      withdraw: paymentTaxes,
    }),
  },
  legitimuz: {
    enableRequestGeolocation: at("enableRequestGeolocation", optional(flag())),
    apiUrl: at("apiUrl", optional(text())),
    token: optional(text()), // for the identity check's own pages, and nowhere else
  },
});

/** The switches and lists that a partner's content editors change. */
export type CmsSettings = ValueOf<typeof settings>;
export type CMSConfigPaymentModel = CmsSettings["payment"];
export type CMSConfigLegitimuzModel = CmsSettings["legitimuz"];

/** Fails with a TypeError when a value is of the wrong kind. */
export const parseCmsSettings = (document: JsonMap): CmsSettings => settings(document, "");
