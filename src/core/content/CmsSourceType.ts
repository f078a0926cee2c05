import { oneOfWords } from "./cmsSchemas";

/** What an item's "src" shows. */
export type CmsSourceType = "image" | "iframe" | "icon" | "video";

export const cmsSourceType = oneOfWords<CmsSourceType>(["image", "iframe", "icon", "video"]);
