import { StyleSheet, View } from "react-native";
import type { CMSStoryModel } from "@/core/content/CMSStoryModel";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { isDrawing, SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";

interface Props {
  readonly story: CMSStoryModel;
  readonly onBack: () => void;
  readonly onNext: () => void;
  readonly onHold: (isHeld: boolean) => void;
}

/** The width of the edge where a tap goes back. */
const backEdge = 70;

/**
 * A tap goes to the next story, one at the start edge to the story before. Holding the finger down
 * pauses.
 */
export function StoryPicture({ story, onBack, onNext, onHold }: Props) {
  const area = {
    dimsOnPress: false,
    onPressIn: () => onHold(true),
    onPressOut: () => onHold(false),
    // Does nothing, but keeps a long press from counting as a tap.
    onLongPress: () => undefined,
  };
  return (
    <View style={styles.frame}>
      <SmartImageWidget
        key={story.id}
        source={story.src}
        fit="cover"
        label={story.title}
        testID={`AppStoryItem_${isDrawing(story.src) ? "SvgPicture" : "StoryImage"}`}
      />
      <View style={styles.ways}>
        <CustomTapArea
          {...area}
          label={translate("CMS.STORIES.PREVIOUS")}
          onTap={onBack}
          style={styles.back}
        />
        <CustomTapArea
          {...area}
          label={translate("CMS.STORIES.NEXT")}
          onTap={onNext}
          style={styles.next}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, marginHorizontal: 8, borderRadius: 5, overflow: "hidden" },
  ways: { ...StyleSheet.absoluteFill, flexDirection: "row" },
  back: { width: backEdge },
  next: { flex: 1 },
});
