/*
 * Shows the flag that belongs to an alias, or the alias's first letter in a grey circle. It's
 * memoized on that one string.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CountryFlag } from "@/ui_kit/flags/CountryFlag";
import { countryFlagAsset } from "@/ui_kit/flags/countryFlagAsset";
import { AppText } from "@/ui_kit/text/AppText";

/** A region's flag, or else its initial. */
export const RegionMark = memo(function RegionMark({ alias }: { readonly alias: string }) {
  const { disabledFill } = useAppTheme();
  // Having no flag is an ordinary case. An empty alias without a flag leaves the circle blank.
  const flag = countryFlagAsset(alias);
  if (flag) return <CountryFlag code={flag} />;
  // unused
  return (
    <View aria-hidden style={[styles.mark, { backgroundColor: disabledFill }]}>
      <AppText size="micro" weight={600} color="disabledText" allowFontScaling={false}>
        {alias.slice(0, 1).toUpperCase()}
      </AppText>
    </View>
  );
});

/**
 * A radius of half the side makes the circle. Its size is fixed, so the letter doesn't grow with
 * the system's font size.
 */
const styles = StyleSheet.create({
  mark: { width: 20, height: 20, alignItems: "center", justifyContent: "center", borderRadius: 10 },
});
