import { oneOfWords } from "./cmsSchemas";

/** The kind of content at an item's "src". */
export type CmsSourceType = "image" | "iframe" | "icon" | "video";

export const cmsSourceType = oneOfWords<CmsSourceType>(["image", "iframe", "icon", "video"]);
