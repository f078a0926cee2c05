/*
 * Plays stories full page, one group after another. The page component holds the current group,
 * and the player inside it the current story. When a story's time is over or the player taps on,
 * `goOn` moves to the next story, or past the last one asks the page for another group. The
 * controller is told of viewed stories as they appear, so its answer about the next group already
 * takes them into account.
 */
import { Image } from "expo-image";
import { useContext, useEffect, useState } from "react";
import { Animated, StyleSheet, useWindowDimensions, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { trackStoryClose } from "@/core/analytics/contentEvents";
import type { CmsStoryGroup } from "@/core/content/CmsStoryGroup";
import { acquireNavigationDebounce } from "@/core/links/navigationDebounce";
import { openCmsLink } from "@/core/links/openCmsLink";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { CmsStoriesController } from "@/features/content/CmsStoriesController";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useSwipeAway } from "@/ui_kit/motion/useSwipeAway";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { StoryCover } from "../components/StoryCover";
import { StoryPicture } from "../components/StoryPicture";
import { StoryProgressBars } from "../components/StoryProgressBars";
import { useStoryProgress } from "../components/useStoryProgress";

/** Plays the stories of a group, then those of the next one that has something new. */
export function StoryViewerPage({ arguments: first, close }: PageProps<"StoryViewerPage">) {
  const stories = useController(CmsStoriesController);
  // The page's argument only sets the first group; later ones come from the controller.
  const [groupId, setGroupId] = useState(first.groupId);
  const group = useController(CmsStoriesController, ({ groups }) =>
    groups.find(({ id }) => id === groupId),
  );
  // The site's editors may remove a group at any time.
  const isGone = useController(CmsStoriesController, ({ isWaiting }) => !group && !isWaiting);
  // Closing changes state outside this component, so it waits for an effect instead of happening
  // during the render. While the controller still waits for its groups, a missing one closes
  // nothing.
  useEffect(() => {
    if (isGone) close();
  }, [isGone, close]);
  if (!group) return null;
  const goOn = () => {
    const next = stories.nextGroupWithUnviewed(groupId);
    if (next) setGroupId(next.id);
    else close();
  };
  // The key gives each group a new player, which starts at its first story and isn't held.
  return <StoryPlayer key={groupId} group={group} onOver={goOn} onClose={close} />;
}

interface Props {
  readonly group: CmsStoryGroup;
  readonly onOver: () => void;
  readonly onClose: () => void;
}

/**
 * Shows one group from its first story on. The buttons, the clock and the swipe all end in `goOn`,
 * `setChosen` or `onClose`.
 */
function StoryPlayer({ group, onOver, onClose }: Props) {
  const controller = useController(CmsStoriesController);
  const insets = useContext(SafeAreaInsetsContext);
  const { height } = useWindowDimensions();
  const [chosen, setChosen] = useState(0);
  const [isHeld, setHeld] = useState(false);
  // The group may get shorter while it plays: if the fourth story (3) was chosen and two are left,
  // the last one (1) shows.
  const index = Math.min(chosen, group.stories.length - 1);
  const story = group.stories[index]!;
  const next = group.stories[index + 1];

  // A story counts as viewed once it's shown, and the group as completed once its last story is,
  // not when that story ends. Since `next` is a dependency, a story added behind the last one is
  // prefetched too. The effect may therefore run more than once for the same story.
  useEffect(() => {
    controller.markStoryViewed(story.id, group.id);
    if (next) Image.prefetch(next.src);
    else controller.markGroupCompleted(group.id);
  }, [controller, group.id, story.id, next]);

  const goOn = () => (next ? setChosen(index + 1) : onOver());
  // Pauses while a page to which a story has led covers it.
  const isSeen = useIsPageFocused();
  // The id stands for the story, so new objects with the same id don't restart its time. Both
  // reasons to pause keep the time already spent: a story covered after 2 s has 3 s left when the
  // page is seen again.
  const progress = useStoryProgress(story.id, isHeld || !isSeen, goOn);
  const { drag, panHandlers } = useSwipeAway({
    axis: "y",
    outwards: 1,
    length: () => height,
    onAway: onClose,
  });
  // Serves the close button. A swipe, or the end of the last group, closes the page without coming
  // through here.
  const leave = () => {
    trackStoryClose(group, story);
    onClose();
  };
  // A second tap in quick succession doesn't get the debounce, and so opens nothing. If the link
  // opens a page above this one, the story pauses.
  const follow = () => {
    if (!acquireNavigationDebounce()) return;
    openCmsLink(story, { place: "cms_stories_see_more_button", media: "CMSStoryModel", index });
  };
  return (
    <Animated.View
      {...panHandlers}
      style={[
        styles.page,
        { paddingTop: (insets?.top ?? 0) + 8, paddingBottom: (insets?.bottom ?? 0) + 8 },
        { transform: [{ translateY: drag }] },
      ]}
    >
      <StoryProgressBars count={group.stories.length} index={index} progress={progress} />
      <View style={styles.header}>
        <StoryCover group={group} size={40} testID="StoryViewerScreen_CircleAvatar" />
        <AppText
          size="title"
          weight={600}
          role="heading"
          numberOfLines={1}
          testID="StoryViewerScreen_Title_Text"
          style={styles.title}
        >
          {group.title}
        </AppText>
        <CustomTapArea
          label={translate("CMS.STORIES.CLOSE")}
          onTap={leave}
          testID="StoryViewerScreen_AppIcons.cancel_v2"
          style={styles.close}
        >
          <AppIcon name="close" />
        </CustomTapArea>
      </View>
      <StoryPicture
        story={story}
        onBack={() => setChosen(Math.max(0, index - 1))}
        onNext={goOn}
        onHold={setHeld}
      />
      {story.href !== "" && (
        <View style={styles.more}>
          <CustomButton style="secondary" text={translate("CMS.STORIES.SEE_MORE")} onTap={follow} />
        </View>
      )}
    </Animated.View>
  );
}

/**
 * The close button is 44 high, but its margins of -2 make it take up 40 in the header, as much as
 * the cover beside it. At the end, the padding of 12 less 8 leaves it 4 from the edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { flexDirection: "row", alignItems: "center", gap: 8, padding: 12, paddingStart: 16 },
  title: { flex: 1 },
  close: {
    width: 44,
    height: 44,
    marginVertical: -2,
    marginEnd: -8,
    alignItems: "center",
    justifyContent: "center",
  },
  more: { paddingTop: 8, paddingHorizontal: 8 },
});
