import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { AppIcon } from "@/ui_kit/AppIcon";
import { AppText } from "@/ui_kit/AppText";
import { CustomTapArea } from "@/ui_kit/CustomTapArea";
import { type HeadMarketFilter, headMarketFilters } from "../lists/HeadMarketFilter";

interface Props {
  readonly filter: HeadMarketFilter;
  readonly onChanged: (filter: HeadMarketFilter) => void;
  /** Leaves the room to what stands beside it. */
  readonly isShort?: boolean;
}

const titleOf = (filter: HeadMarketFilter) =>
  translate(`SPORT.HEAD_MARKET.${filter.toUpperCase()}`);

/** Which main market the cards of a list show. */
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
      <AppText color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {!isShort && `${title} `}
        <AppText weight={600}>{titleOf(filter)}</AppText>
      </AppText>
      <AppIcon name="chevronDown" size={12} />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  button: { height: 40, flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 6 },
});
