/*
 * Shows every CustomButton style as a row of three: enabled, disabled and loading. The rows come
 * from the keys of the table of texts, so that table decides both which styles appear and in what
 * order. Below them follow the two states of a FilterButton and a button whose label is too long.
 */
import { StyleSheet, View } from "react-native";
import { CustomButton, type CustomButtonStyle } from "../buttons/CustomButton";
import { FilterButton } from "../buttons/FilterButton";
import { AppIcon } from "../pictures/AppIcon";
import { GallerySection } from "./GallerySection";

/**
 * The Record type demands a text for each style: a style added to CustomButton doesn't compile
 * until it has one here.
 */
const texts: Readonly<Record<CustomButtonStyle, string>> = {
  primary: "Primary",
  secondary: "Secondary",
  grey: "Grey",
  selected: "Selected",
  outline: "Outline",
  outlineGreen: "Outline green",
  transparent: "Transparent",
  filter: "Filter",
  filterDisabled: "Filter off",
  dudSlipActivated: "Place bet",
  cashout: "Cash out",
};

/**
 * Styles that are absent here get undefined as their amount. The non-breaking space keeps the
 * number and the currency sign on one line.
 */
const amounts: Partial<Record<CustomButtonStyle, string>> = {
  dudSlipActivated: "5.00\u00a0€",
  cashout: "41.30\u00a0€",
};

const doNothing = () => undefined;

/**
 * Object.keys returns plain strings, hence the cast; it holds because the table has no keys but
 * styles.
 */
export function ButtonsGallery() {
  return (
    <GallerySection title="Buttons: enabled, disabled, loading">
      {(Object.keys(texts) as CustomButtonStyle[]).map((style) => (
        <View key={style} style={styles.row}>
          <View style={styles.wide}>
            <CustomButton
              style={style}
              text={texts[style]}
              amount={amounts[style]}
              onTap={doNothing}
            />
          </View>
          <View style={styles.wide}>
            <CustomButton
              style={style}
              text={texts[style]}
              amount={amounts[style]}
              isEnabled={false}
            />
          </View>
          <View style={styles.narrow}>
            <CustomButton style={style} text={texts[style]} isLoading onTap={doNothing} />
          </View>
        </View>
      ))}
      <View style={styles.row}>
        {[true, false].map((isSelected) => (
          <View key={String(isSelected)} style={styles.wide}>
            <FilterButton text="Live" icon="live" isSelected={isSelected} onTap={doNothing} />
          </View>
        ))}
      </View>
      <CustomButton
        style="grey"
        text="A button with an icon and a label that is too long for it"
        icon={<AppIcon name="share" size={20} color="greyButtonText" />}
        onTap={doNothing}
      />
    </GallerySection>
  );
}

/**
 * The loading button has a fixed width, and the other two share the rest: in a row 390 wide, (390
 * - 48 - 16) / 2 = 163 each.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  wide: { flex: 1 },
  narrow: { width: 48 },
});
