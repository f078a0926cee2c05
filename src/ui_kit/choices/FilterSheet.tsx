import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomButton } from "../buttons/CustomButton";
import { useKeyboardAwareScroll } from "../fields/useKeyboardAwareScroll";
import { PageFooter } from "../frames/PageFooter";
import { SheetHeader } from "../frames/SheetHeader";

interface Props {
  /** The page's own `close`, called without a result: the filters stay as they were. */
  readonly onClose: () => void;
  /** Leave it out while there is nothing to reset. */
  readonly onReset?: () => void;
  /** The button's text, such as "Show bets". Filters only apply when it's tapped. */
  readonly applyText: string;
  /** False while the list already shows this selection. */
  readonly canApply?: boolean;
  readonly onApply: () => void;
  /** Prefix of all test ids. */
  readonly testName?: string;
  /** Fields and chip groups. */
  readonly children: ReactNode;
}

/** The content of a bottom sheet with filters for a list. */
export function FilterSheet(props: Props) {
  const { onClose, onReset, applyText, canApply, onApply, testName, children } = props;
  const title = translate("FILTER.TITLE");
  const idOf = (part: string) => testName && `${testName}_${part}`;
  const form = useKeyboardAwareScroll();
  return (
    <View style={styles.page}>
      <SheetHeader
        title={title}
        testID={idOf(`MainAppBar_Title_${title}`)}
        onClose={onClose}
        action={
          onReset && {
            text: translate("SELECT_PAGE.RESET_BUTTON"),
            onTap: onReset,
            testID: idOf("RESET_BUTTON"),
          }
        }
      />
      <ScrollView
        {...form}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.fields}
      >
        {children}
      </ScrollView>
      <PageFooter>
        <CustomButton style="secondary" text={applyText} isEnabled={canApply} onTap={onApply} />
      </PageFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
  fields: { gap: 20, paddingHorizontal: 8, paddingVertical: 16 },
});
