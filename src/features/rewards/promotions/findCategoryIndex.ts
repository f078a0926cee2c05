import type { CmsPageRef } from "@/core/content/CmsPageRef";
import type { NavigationValue } from "@/core/navigation/navigationValues";

/** The tab that was asked for, by its name in links or by its place. The first where there is none. */
export function findCategoryIndex(
  categories: readonly CmsPageRef[],
  { key, index = 0 }: NavigationValue,
): number {
  const name = key?.toLowerCase();
  const found =
    name === undefined
      ? index
      : categories.findIndex(({ slug }) => slug.toLowerCase().replace(/\s/g, "") === name);
  return found in categories ? found : 0;
}
