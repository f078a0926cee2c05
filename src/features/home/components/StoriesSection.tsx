import { ScrollView, StyleSheet } from "react-native";
import { homeValues } from "@/core/brand/homeValues";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { CmsStoriesController } from "@/features/content/CmsStoriesController";
import { StoryBubble } from "./StoryBubble";
import { useSectionWait } from "./useSectionWait";

export const StoriesSection = () =>
  (siteConfig().cms.stories || homeValues.alwaysShowsStories) && <StoriesRow />;

/** The covers of the site's stories, those with something new first. */
function StoriesRow() {
  const groups = useController(CmsStoriesController, ({ orderedGroups }) => orderedGroups);
  useSectionWait(useController(CmsStoriesController, (stories) => stories.isWaiting));
  if (groups.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {groups.map((group) => (
        <StoryBubble key={group.id} group={group} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: 4, paddingHorizontal: 4, paddingVertical: 8 },
});
