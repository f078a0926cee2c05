/*
 * Lays the covers of story groups out in a row that scrolls sideways, if either the site's
 * settings or the brand asks for stories. The outer component makes that choice, so without
 * stories the inner one and its subscriptions are never mounted. The inner one draws placeholders
 * while the controller waits, and then the groups in the controller's order.
 */
import { ScrollView, StyleSheet } from "react-native";
import { homeValues } from "@/core/brand/homeValues";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { CmsStoriesController } from "@/features/content/CmsStoriesController";
import { useRetryOnReturn } from "@/features/content/components/useRetryOnReturn";
import { Row, repeat } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { StoryBubble } from "./StoryBubble";

export const StoriesSection = () =>
  (siteConfig().cms.stories || homeValues.alwaysShowsStories) && <StoriesRow />;

/** The covers of the site's stories, those with something new first. */
function StoriesRow() {
  useRetryOnReturn(useController(CmsStoriesController), "stories");
  const groups = useController(CmsStoriesController, ({ orderedGroups }) => orderedGroups);
  const isWaiting = useController(CmsStoriesController, (stories) => stories.isWaiting);
  // This hook has to run before the returns below, as React needs the same hooks on each render.
  useSectionWait(isWaiting && "skeleton");
  if (isWaiting) return <StoriesSkeleton />;
  if (groups.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
      testID="TopBodyFeaturesManager_CMSStoriesWidget"
    >
      {groups.map((group) => (
        <StoryBubble key={group.id} group={group} />
      ))}
    </ScrollView>
  );
}

/** As high as the covers with their titles. */
const StoriesSkeleton = () => (
  <Row style={[styles.row, styles.covers]}>
    {repeat(5, () => (
      <SkeletonBlock width={72} height={72} radius={36} />
    ))}
  </Row>
);

/**
 * The placeholders keep the covers' rhythm: a circle of 72 and a gap of 12 make 84, as do a bubble
 * of 80 and a gap of 4. Their side padding of 8 is the row's 4 plus the 4 by which a bubble
 * outreaches its ring on each side.
 */
const styles = StyleSheet.create({
  covers: {
    height: 108,
    gap: 12,
    paddingHorizontal: 8,
    alignItems: "flex-start",
    overflow: "hidden",
  },
  row: { gap: 4, paddingHorizontal: 4, paddingVertical: 8 },
});
