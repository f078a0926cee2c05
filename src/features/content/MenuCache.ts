/*
 * Keeps menus in one preferences object, with an entry for each place. Saving parses the raw items
 * and turns the result back into JSON, children included, so the stored items hold just the fields
 * written here. Reading returns that JSON unparsed.
 */
import type { Json, JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import type { CMSMenuEnum } from "@/core/content/CMSMenuEnum";
import { type CMSMenuModel, cmsMenuItem } from "@/core/content/CMSMenuModel";
import { cmsVisibilityCode } from "@/core/content/CmsVisibility";
import { cmsList } from "@/core/content/cmsSchemas";
import type { Preferences } from "@/core/platform/Preferences";

const key = "CMS_MENUS";

const readItems = cmsList(cmsMenuItem);

/**
 * Caches the menus for the next start of the app, without their badges: "New" may be outdated by then.
 */
export class MenuCache {
  constructor(private readonly preferences: Preferences) {}

  /**
   * Returns no items if the site's settings name no menu for this place. The information page keeps its
   * cached one.
   */
  read(place: CMSMenuEnum): readonly Json[] | undefined {
    if (siteConfig().cms.menu[place] === "" && place !== "information") return [];
    const items = this.preferences.readObject(key)[nameOf(place)];
    // Here `undefined` means that nothing usable is cached, while an empty array says that the
    // menu has no items.
    return Array.isArray(items) ? items : undefined;
  }

  save(place: CMSMenuEnum, raw: readonly Json[]) {
    const items = readItems(raw, place).map(toJson);
    // All places share this object, so saving one menu must carry over the others.
    this.preferences.saveObject(key, {
      ...this.preferences.readObject(key),
      [nameOf(place)]: items,
    });
  }
}

/**
 * The place "information" is stored as "CMSMenuEnum.information". After a change here, menus saved
 * earlier are no longer found.
 */
const nameOf = (place: CMSMenuEnum) => `CMSMenuEnum.${place}`;

/**
 * A missing type becomes null; without integration data, the spread adds no key.
 */
const toJson = (item: CMSMenuModel): JsonObject => ({
  id: item.id,
  profile_types: [],
  first_deposit: item.firstDeposit,
  show_to: cmsVisibilityCode(item.showTo),
  target: item.target,
  title: item.title,
  custom_profile_types: item.customProfileTypes,
  type: item.type ?? null,
  value: item.value,
  children: item.children.map(toJson),
  ...(item.integrationData && integrationToJson(item.integrationData)),
});

const integrationToJson = (data: NonNullable<CMSMenuModel["integrationData"]>): JsonObject => ({
  value: data.value,
  product_type: data.productType,
  product_url_type: data.productUrlType,
  product_url: data.productUrl,
  product_url_subdomain: data.productUrlSubdomain,
  product_params: data.productParams,
  profile_action_type: data.profileActionType,
});
