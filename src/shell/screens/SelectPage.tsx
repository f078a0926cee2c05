import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { PageProps } from "@/core/navigation/PageProps";
import { AppText } from "@/ui_kit/AppText";
import { SelectList } from "@/ui_kit/SelectList";
import { useSelection } from "@/ui_kit/useSelection";

/** One choice from a list, made by a tap. */
export function SelectPage({ arguments: choice, close }: PageProps<"SelectPage">) {
  const { title, options, selected, isSearchable } = choice;
  const insets = useContext(SafeAreaInsetsContext);
  const selection = useSelection({
    items: [...options.keys()],
    initial: selected,
  });
  const titleOf = (position: number) => options[position] ?? "";
  return (
    <View style={[styles.page, { paddingBottom: insets?.bottom }]}>
      <AppText size="title" weight={600} role="heading" style={styles.title}>
        {title}
      </AppText>
      <SelectList
        selection={selection}
        titleOf={titleOf}
        searchTextOf={isSearchable ? titleOf : undefined}
        onItemTap={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
  title: { paddingHorizontal: 16, paddingVertical: 8 },
});
