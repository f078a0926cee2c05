/*
 * Draws one tab of the country row as a chip whose colours follow `isSelected`. The chip holds no
 * state of its own: the parent says which one is selected and learns of taps through `onTap`.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CountryFlag } from "@/ui_kit/flags/CountryFlag";
import { countryFlagAsset } from "@/ui_kit/flags/countryFlagAsset";
import { AppText } from "@/ui_kit/text/AppText";
import { allTabId } from "../InvestBookController";
import type { InvestBookTab } from "../InvestBookTab";

interface Props extends Pick<InvestBookTab, "id" | "name"> {
  readonly isSelected: boolean;
  readonly onTap: () => void;
}

/** A country with its flag, or all of them. */
export function InvestTabChip({ id, name, isSelected, onTap }: Props) {
  const colors = useAppTheme();
  // The id decides how `name` is read. For the tab of all countries it is a translation key and
  // there is no flag; for others it is shown as it stands and also finds the flag, with an empty
  // code if there is none.
  const isAll = id === allTabId;
  // The chip is 32 high; 6 more above and below make 44 to tap on.
  return (
    <CustomTapArea
      role="tab"
      aria-selected={isSelected}
      hitSlop={{ top: 6, bottom: 6, left: 4, right: 4 }}
      onTap={onTap}
      style={[
        styles.chip,
        { backgroundColor: colors[isSelected ? "filterChipSelectedFill" : "chipFill"] },
      ]}
    >
      {!isAll && <CountryFlag code={countryFlagAsset(name) ?? ""} />}
      <AppText
        weight={600}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        color={isSelected ? "filterChipSelectedText" : "filterChipText"}
      >
        {isAll ? translate(name) : name}
      </AppText>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: 32,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 5,
  },
});
