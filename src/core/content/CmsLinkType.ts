import { oneOfWords } from "./cmsSchemas";

/** What an item's "href" is: a link, the key of a product, or the id of a casino game. */
export type CmsLinkType = "link" | "product" | "game";

export const cmsLinkType = oneOfWords<CmsLinkType>(["link", "product", "game"]);
