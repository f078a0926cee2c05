/*
 * Derives the type from the schema, so a field changes in one place.
 */
import { type Infer, strippedText, text } from "../parsing/schemas";
import { cmsItem } from "./cmsSchemas";

/** A category of promotions. */
export type CmsPageRef = Infer<typeof cmsPageRef>;

export const cmsPageRef = cmsItem({ title: strippedText(), slug: text() });
