import { integer, type ValueOf, words } from "../parsing/kinds";
import { cmsStory } from "./CMSStoryModel";
import { cmsItem, cmsList } from "./cmsKinds";
import { cmsMedia } from "./cmsMedia";

/** Stories under one cover. */
export type CmsStoryGroup = ValueOf<typeof cmsStoryGroup>;

export const cmsStoryGroup = cmsItem({
  id: integer(),
  title: words(),
  /** The cover; without one, the first story's picture takes its place. */
  src: cmsMedia,
  stories: cmsList(cmsStory),
});
