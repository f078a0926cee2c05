import { siteConfig } from "@/core/config/siteConfig";
import type { CMSMenuIntegrationData } from "@/core/content/CMSMenuModel";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";

interface Person {
  readonly firstName: string;
  readonly lastName: string;
}

/**
 * The URL of a third-party product, with the parameters that the editors have chosen. One may be the
 * player's auth token: use the URL in the product's frame only. Empty if there's no valid URL.
 */
export function buildProductUrl(product: CMSMenuIntegrationData, person: Person): string {
  const address = findBase(product);
  if (!address) return "";
  const values = valuesFor(product, person);
  for (const { key, value } of product.productParams) {
    address.searchParams.set(key, fillIn(value, values));
  }
  return address.href;
}

const onOwnSite = 2;

function findBase({ productUrlType, productUrl, productUrlSubdomain }: CMSMenuIntegrationData) {
  if (productUrlType !== onOwnSite) {
    return URL.canParse(productUrl) ? new URL(productUrl) : undefined;
  }
  return partnerUrl(`/${productUrl.replace(/^\//, "")}`, productUrlSubdomain);
}

type Values = readonly (readonly [placeholder: string, value: string])[];

function valuesFor({ value }: CMSMenuIntegrationData, { firstName, lastName }: Person): Values {
  const { id, baseUrl } = siteConfig().partner;
  return [
    // The value that the editors have set comes first, since it may contain any of the other
    // placeholders.
    ["{value}", value],
    ["{access_token}", currentAuthToken()],
    ["{currency}", currentCurrency()],
    ["{domain}", baseUrl.trim()],
    ["{site_id}", `${id}`],
    ["{user_id}", currentUserId()],
    ["{lang}", languageCodeFor("short")],
    ["{locale}", languageCodeFor("short")],
    ["{lang_iso3}", languageCodeFor("long")],
    ["{first_name}", firstName],
    ["{last_name}", lastName],
  ];
}

const fillIn = (template: string, values: Values): string =>
  values.reduce(
    (text, [placeholder, value]) => text.replaceAll(placeholder, () => value),
    template,
  );
