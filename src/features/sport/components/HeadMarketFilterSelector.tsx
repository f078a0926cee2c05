import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { type HeadMarketFilter, headMarketFilters } from "@/core/sport/HeadMarketFilter";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly filter: HeadMarketFilter;
  readonly onChanged: (filter: HeadMarketFilter) => void;
  /** Without the title, to leave space for its neighbours. */
  readonly isShort?: boolean;
}

const titleOf = (filter: HeadMarketFilter) =>
  translate(`SPORT.HEAD_MARKET.${filter.toUpperCase()}`);

/** Lets the player choose which main market the cards of a list show. */
export function HeadMarketFilterSelector({ filter, onChanged, isShort }: Props) {
  const title = translate("SPORT.LIVE.ACTION_BAR.HEAD_MARKET.FILTER.TITLE");
  const choose = async () => {
    const position = await openSheet("SelectPage", {
      title,
      options: headMarketFilters.map(titleOf),
      selected: headMarketFilters.indexOf(filter),
    });
    const chosen = headMarketFilters[position ?? -1];
    if (chosen) onChanged(chosen);
  };
  return (
    <CustomTapArea
      label={`${title} ${titleOf(filter)}`}
      aria-haspopup="listbox"
      hitSlop={{ top: 2, bottom: 2 }}
      onTap={choose}
      style={styles.button}
    >
      <View style={styles.words}>
        {!isShort && (
          <AppText {...line} color="textSecondary" style={styles.title}>
            {title}
          </AppText>
        )}
        <View style={styles.filter}>
          <AppText {...line} weight={600} style={styles.name}>
            {titleOf(filter)}
          </AppText>
          <AppIcon name="chevronDown" size={12} />
        </View>
      </View>
    </CustomTapArea>
  );
}

const line = { numberOfLines: 1, maxFontSizeMultiplier: 1.2 } as const;

/** The text's line height at its largest font size. */
const lineHeight = 24;

const styles = StyleSheet.create({
  button: { height: 40, flexShrink: 1, justifyContent: "center" },
  // If title and filter don't fit on one line, the title wraps out of the visible area.
  words: {
    height: lineHeight,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "flex-end",
    overflow: "hidden",
  },
  title: { marginEnd: 4 },
  filter: {
    maxWidth: "100%",
    height: lineHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
  },
  name: { flexShrink: 1 },
});
