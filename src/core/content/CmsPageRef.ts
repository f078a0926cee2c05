import { text, type ValueOf } from "@/core/config/kinds";
import { cmsItem } from "./cmsKinds";

/** A category of promotions. */
export type CmsPageRef = ValueOf<typeof cmsPageRef>;

export const cmsPageRef = cmsItem({ title: text(), slug: text() });
