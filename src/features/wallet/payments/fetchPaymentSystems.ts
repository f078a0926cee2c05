import type { Json } from "@/core/backend/protocol";
import type { CMSConfigPaymentModel } from "@/core/content/CmsSettings";
import { cmsPartnerApiBase } from "@/core/content/cmsUrls";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isMap } from "@/core/parsing/isMap";
import { type PaymentSystemModel, parsePaymentSystem } from "./PaymentSystemModel";

/**
 * All payment methods that the content service describes, for both directions. Fails when it can't
 * be asked: a player who may pay mustn't read that there is no way to.
 */
export async function fetchPaymentSystems(
  taxes?: CMSConfigPaymentModel["paymentMethodTaxMaps"],
  signal?: AbortSignal,
): Promise<readonly PaymentSystemModel[]> {
  const { data } = await httpGetJson(`${cmsPartnerApiBase()}/payments`, { signal });
  const list: Json | undefined = typeof data === "string" ? JSON.parse(data) : data;
  if (!Array.isArray(list)) throw new TypeError("Payment methods must be a list.");
  return list.filter(isMap).map((item) => parsePaymentSystem(item, taxes));
}
