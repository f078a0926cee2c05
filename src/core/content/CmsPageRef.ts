import { text, type ValueOf, words } from "../parsing/kinds";
import { cmsItem } from "./cmsKinds";

/** A category of promotions. */
export type CmsPageRef = ValueOf<typeof cmsPageRef>;

export const cmsPageRef = cmsItem({ title: words(), slug: text() });
