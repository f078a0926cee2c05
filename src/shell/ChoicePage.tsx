/*
 * Puts a header, a list of titles and an optional footer together into a page for choosing. The
 * caller owns the selection and passes it in, and the list works with positions, which are turned
 * into texts only for display, search and test IDs. Without a footer, an empty view keeps the end
 * of the list clear of the bottom inset.
 */
import { type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import type { ChoiceTestIDs } from "@/core/navigation/pages";
import { PageHeader } from "@/page_frame/PageHeader";
import { SelectList } from "@/ui_kit/choices/SelectList";
import type { Selection } from "@/ui_kit/choices/useSelection";
import { usePageAboveKeyboard } from "@/ui_kit/frames/KeyboardDock";
import { PageFooter } from "@/ui_kit/frames/PageFooter";

interface Props {
  readonly title: string;
  /** The selection holds their positions in this list. */
  readonly options: readonly string[];
  /**
   * Searches the same texts that are shown.
   */
  readonly isSearchable?: boolean;
  readonly selection: Selection<number>;
  /**
   * Not enough by itself: the reset button appears only if the selection, too, says that it can be
   * reset.
   */
  readonly canReset?: boolean;
  readonly onItemTap?: (position: number) => void;
  /** The button that confirms the selection. */
  readonly footer?: ReactNode;
  readonly testIDs?: ChoiceTestIDs;
}

/** A list to choose from, on a sheet or on a page of its own. */
export function ChoicePage(props: Props) {
  const { title, options, isSearchable, selection, canReset, onItemTap, footer, testIDs } = props;
  // Null without a provider above; the spacer then has no height of its own.
  const insets = useContext(SafeAreaInsetsContext);
  usePageAboveKeyboard();
  // A position outside the list gives an empty title instead of `undefined`: with two options, 2
  // gives "".
  const titleOf = (position: number) => options[position] ?? "";
  const text = translate("SELECT_PAGE.RESET_BUTTON");
  const action = canReset && selection.canReset ? { text, onTap: selection.reset } : undefined;
  return (
    <View style={styles.page}>
      <PageHeader title={title} action={action} testIDs={testIDs} />
      <SelectList
        selection={selection}
        titleOf={titleOf}
        searchTextOf={isSearchable ? titleOf : undefined}
        onItemTap={onItemTap}
        testIdOf={(position) => testIDs?.options[position]}
      />
      {footer ? <PageFooter>{footer}</PageFooter> : <View style={{ height: insets?.bottom }} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
});
