import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { CustomBadge } from "../messages/CustomBadge";
import { AppIcon, type IconName } from "../pictures/AppIcon";

interface Props {
  /** The most used filter, as a `ChoiceChipStrip`. */
  readonly children: ReactNode;
  /** The number of other filters in use. */
  readonly moreCount: number;
  /** Opens the filters that have no place in the bar. */
  readonly onMore: () => void;
  readonly icon?: IconName;
  /** For the button that opens the other filters. */
  readonly testID?: string;
}

/** The filters above a list. */
export function FilterBar({ children, moreCount, onMore, icon = "filter", testID }: Props) {
  const isSet = moreCount > 0;
  return (
    <View style={styles.bar}>
      <View style={styles.chips}>{children}</View>
      <CustomTapArea
        label={
          isSet
            ? translate("FILTER.MORE_SET", { count: String(moreCount) })
            : translate("FILTER.MORE")
        }
        onTap={onMore}
        testID={testID}
        style={styles.more}
      >
        <AppIcon name={icon} size={20} color={isSet ? "accentIcon" : "iconSecondary"} />
        {isSet && (
          <View style={styles.corner}>
            <CustomBadge count={moreCount} isSmall />
          </View>
        )}
      </CustomTapArea>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", height: 48 },
  chips: { flex: 1 },
  more: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  corner: { position: "absolute", top: 3, start: 24 },
});
