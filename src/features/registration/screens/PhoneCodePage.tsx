/*
 * Shows the given countries in a searchable list, with flag, name and phone prefix, and closes the
 * page on a tap, without a separate confirmation. A country code is the key to everything in its
 * row: the flag, the translated name and the prefix from the table.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { phoneCodeTable } from "@/core/forms/phoneCodeTable";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { PageHeader } from "@/page_frame/PageHeader";
import { SelectList } from "@/ui_kit/choices/SelectList";
import { useSelection } from "@/ui_kit/choices/useSelection";
import { CountryFlag } from "@/ui_kit/flags/CountryFlag";
import { usePageAboveKeyboard } from "@/ui_kit/frames/KeyboardDock";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { ListRow } from "@/ui_kit/rows/ListRow";
import { RowValue } from "@/ui_kit/rows/RowValue";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

const nameOf = (code: string) => translate(`REGISTRATION.COUNTRY.${code}`);
/**
 * A code that the table lacks gets an empty prefix, so its row still appears and can be found by
 * name.
 */
const prefixOf = (code: string) => phoneCodeTable[code]?.prefix ?? "";

/** Selects the country code of a phone number. Players can search for the country or the code. */
export function PhoneCodePage({ arguments: page, close }: PageProps<"PhoneCodePage">) {
  const { title, codes, selected } = page;
  const insets = useContext(SafeAreaInsetsContext);
  const selection = useSelection({ items: codes, initial: selected });
  // Needed for right-to-left languages, where the plus sign of "+49" would otherwise move to the
  // other side of the digits.
  const leftToRight = useLeftToRight();
  usePageAboveKeyboard();
  // The search text joins name and prefix, as in "Germany +49", so either of them finds the row.
  // The empty view at the end keeps the list clear of the bottom inset.
  return (
    <View style={styles.page}>
      <PageHeader title={title} />
      <SelectList
        selection={selection}
        titleOf={nameOf}
        searchTextOf={(code) => `${nameOf(code)} ${prefixOf(code)}`}
        renderItem={(code, isSelected) => (
          <ListRow title={nameOf(code)} leading={<CountryFlag code={code} />}>
            <RowValue text={leftToRight(prefixOf(code))} />
            {isSelected && <AppIcon name="check" size={12} color="accentIcon" />}
          </ListRow>
        )}
        hasEqualRows
        onItemTap={close}
      />
      <View style={{ height: insets?.bottom }} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, flexShrink: 1 } });
