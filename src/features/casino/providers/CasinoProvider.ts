import { type CmsBadge, readCmsBadges } from "@/core/content/CmsBadge";
import { plainText } from "@/core/formats/plainText";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { toText } from "@/core/parsing/singleValues";

export interface CasinoProvider {
  /** The provider's key in the catalogue. */
  readonly name: string;
  readonly title: string;
  readonly badges: readonly CmsBadge[];
  /** Name of its logo at the content service. */
  readonly icon?: string;
}

/** Providers without a name are left out: no games could be requested for them. */
export function readCasinoProviders(raw: unknown): readonly CasinoProvider[] {
  if (!Array.isArray(raw)) throw new TypeError("Casino providers must be a list.");
  return raw.filter(isJsonObject).flatMap((provider) => {
    const name = toText(provider.name);
    const icon = toText(provider.icon ?? provider.icon_name) || undefined;
    const title = plainText(toText(provider.title)) || name;
    return name ? [{ name, title, badges: readCmsBadges(provider.badge), icon }] : [];
  });
}
