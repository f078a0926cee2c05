import { bonusValues } from "@/core/brand/bonusValues";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import type { UserPersonalInfo } from "@/features/auth/UserProfile";

/** The URL of the partner's site for bonus requests; empty if the brand has none. */
export function buildBonusRequestUrl({
  id,
  username,
}: Pick<UserPersonalInfo, "id" | "username">): string {
  const { requestSite: site } = bonusValues;
  if (!site) return "";
  const [path, values] =
    "frameOf" in site
      ? ([
          "/frame",
          { code: id, site: site.frameOf, kzq: "true", lang: languageCodeFor("short") },
        ] as const)
      : ([site.path, { username, [site.idName]: id }] as const);
  // Not every site reads a plus as a space.
  const query = new URLSearchParams(values).toString().replaceAll("+", "%20");
  return partnerUrl(`${path}?${query}`, "bonus")?.href ?? "";
}
