import type { CmsStoryGroup } from "@/core/content/CmsStoryGroup";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";

interface Props {
  readonly group: CmsStoryGroup;
  readonly size: number;
  readonly testID?: string;
}

/** The round picture for a group of stories: its own, or that of its first story. */
export const StoryCover = ({ group, size, testID }: Props) => (
  <SmartImageWidget
    source={group.src || group.stories[0]?.src}
    fit="cover"
    width={size}
    testID={testID}
    style={{ borderRadius: size / 2, overflow: "hidden" }}
  />
);
