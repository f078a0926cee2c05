import { type Infer, integer, strippedText } from "../parsing/schemas";
import { cmsStory } from "./CMSStoryModel";
import { cmsMedia } from "./cmsMedia";
import { cmsItem, cmsList } from "./cmsSchemas";

/** A group of stories, which the home page shows as one cover. */
export type CmsStoryGroup = Infer<typeof cmsStoryGroup>;

export const cmsStoryGroup = cmsItem({
  id: integer(),
  title: strippedText(),
  /** The cover; without one, the first story's picture takes its place. */
  src: cmsMedia,
  stories: cmsList(cmsStory),
});
