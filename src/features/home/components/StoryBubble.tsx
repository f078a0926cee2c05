/*
 * Draws one group's round cover with its title, and opens the story viewer at that group on a tap.
 * Whether the group was viewed comes from the stories controller and sets the ring's colour and
 * the title's weight and colour together, so a cover loses its emphasis once the controller
 * reports the group as viewed.
 */
import { StyleSheet, View } from "react-native";
import { trackStoryOpen } from "@/core/analytics/contentEvents";
import type { CmsStoryGroup } from "@/core/content/CmsStoryGroup";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CmsStoriesController } from "@/features/content/CmsStoriesController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { StoryCover } from "./StoryCover";

/** The cover of a group of stories. A ring around it shows that there's something new. */
export function StoryBubble({ group }: { readonly group: CmsStoryGroup }) {
  const colors = useAppTheme();
  // The selector returns just this group's flag, so viewing another group leaves the value here as
  // it was.
  const isViewed = useController(CmsStoriesController, (stories) =>
    stories.isGroupViewed(group.id),
  );
  const open = () => {
    trackStoryOpen(group);
    openPage("StoryViewerPage", { groupId: group.id });
  };
  return (
    <CustomTapArea onTap={open} style={styles.bubble}>
      <View
        testID={`CMSStoriesWidget_Container_(isViewed=${isViewed})`}
        style={[styles.ring, { borderColor: isViewed ? colors.divider : colors.accentText }]}
      >
        <StoryCover group={group} size={64} />
      </View>
      <AppText
        size="caption"
        weight={isViewed ? 400 : 600}
        color={isViewed ? "textSecondary" : "textPrimary"}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        testID={`CMSStoriesWidget_Text_storyGroup.title_(isViewed=${isViewed})`}
        style={styles.title}
      >
        {group.title}
      </AppText>
    </CustomTapArea>
  );
}

/**
 * The ring's 72 less a border of 2 and a padding of 2 on both sides leaves 64, the size given to
 * the cover. Change them together, or the picture no longer fits the ring.
 */
const styles = StyleSheet.create({
  // Somewhat wider than the ring, so that more of the title is visible.
  bubble: { width: 80, alignItems: "center", gap: 4 },
  ring: { width: 72, height: 72, padding: 2, borderWidth: 2, borderRadius: 36 },
  title: { maxWidth: "100%" },
});
