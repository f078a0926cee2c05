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

/** As wide as the edge whose taps lead back. */
const backEdge = 70;

/** A tap goes on, at the start edge back; a finger that stays holds the story. */
export function StoryPicture({ story, onBack, onNext, onHold }: Props) {
  const area = {
    dimsOnPress: false,
    onPressIn: () => onHold(true),
    onPressOut: () => onHold(false),
    // Only to be told from a tap.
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
