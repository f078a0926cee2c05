/*
 * Shows the name of the selected stream as a pill that opens a sheet with all the sources. The
 * sheet works with positions in `sources`, which are turned back into a source before `onChange`
 * is called. The component keeps no selection itself, so the pill only changes once the parent
 * passes another `selected`.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import type { BroadcastSource } from "../BroadcastSource";

interface Props {
  readonly sources: readonly BroadcastSource[];
  readonly selected: BroadcastSource;
  readonly onChange: (source: BroadcastSource) => void;
}

/**
 * Used for both the pill and the options, so that a stream has the same name in both places.
 */
const nameOf = ({ label }: BroadcastSource) => `${translate("BROADCAST.CHANNEL.TITLE")} ${label}`;

/** Lets the player choose between several streams. */
export function BroadcastChannelSelector({ sources, selected, onChange }: Props) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const choose = async () => {
    const position = await openSheet("SelectPage", {
      title: translate("BROADCAST.CHANNEL_PICKER.TITLE"),
      options: sources.map(nameOf),
      selected: sources.indexOf(selected),
    });
    // Compared with undefined, since position 0 is a valid choice. Without a position or a source
    // there, the selection stays as it is.
    const source = position === undefined ? undefined : sources[position];
    if (source) onChange(source);
  };
  return (
    <CustomTapArea onTap={choose} style={[styles.pill, { backgroundColor }]}>
      <AppText size="small" numberOfLines={1} style={styles.name}>
        {nameOf(selected)}
      </AppText>
      <AppIcon name="chevronDown" size={12} color="iconSecondary" />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: "row", alignItems: "center", gap: 8, padding: 8, borderRadius: 5 },
  name: { flex: 1 },
});
