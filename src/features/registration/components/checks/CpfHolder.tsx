/*
 * Turns the holder's data into up to two facts, a masked name and a line with the address,
 * followed by a hint that doesn't depend on the data. A holder without name and address leaves
 * just the hint.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import type { CpfInfo } from "../../checks/CpfInfo";
import { maskHolderName } from "../../checks/maskHolderName";

interface Props {
  readonly holder: CpfInfo;
}

/** The owner of a tax number, so that players see that it's theirs. */
export function CpfHolder({ holder }: Props) {
  const { firstName, lastName, zipCode, address, city } = holder;
  const { surface: backgroundColor } = useAppTheme();
  // Masking keeps the first word readable, so "Ana Silveira Lima" is shown as "Ana Si****ra L**a",
  // and a name of one word is shown in full.
  const name = [firstName, lastName].filter(Boolean).join(" ");
  // Missing and empty parts are dropped before joining, so that no separator is left hanging:
  // without an address, it's just the zip code, one bar and the city.
  const place = [zipCode, address, city].filter(Boolean).join(" | ");
  return (
    <View style={[styles.box, { backgroundColor }]}>
      {name !== "" && <Fact about="NAME" text={maskHolderName(name)} />}
      {place !== "" && <Fact about="ADDRESS" text={place} />}
      <View style={styles.hint}>
        <AppIcon name="info" size={16} color="iconSecondary" />
        <AppText size="small" color="textSecondary" numberOfLines={2} style={styles.text}>
          {translate("REGISTRATION.CPF_INFO.INFO_TOOLTIP")}
        </AppText>
      </View>
    </View>
  );
}

/**
 * `about` becomes part of the translation key, so a new value needs a text of its own: "NAME"
 * reads REGISTRATION.CPF_INFO.NAME.TITLE.
 */
const Fact = ({ about, text }: { readonly about: string; readonly text: string }) => (
  <View>
    <AppText size="small" color="textSecondary">
      {translate(`REGISTRATION.CPF_INFO.${about}.TITLE`)}
    </AppText>
    <AppText>{text}</AppText>
  </View>
);

const styles = StyleSheet.create({
  box: { marginTop: 8, padding: 8, borderRadius: 5, gap: 8 },
  hint: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flex: 1 },
});
