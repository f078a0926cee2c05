import type { CmsPageRef } from "@/core/content/CmsPageRef";
import type { NavigationValue } from "@/core/navigation/navigationValues";

/** The index of the requested tab, by the name in a link or by its position; 0 if it doesn't exist. */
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
