import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomButton } from "../buttons/CustomButton";
import { useKeyboardAwareScroll } from "../fields/useKeyboardAwareScroll";
import { PageFooter } from "../frames/PageFooter";
import { SheetHeader } from "../frames/SheetHeader";

interface Props {
  /** The page's own `close`, without a result: everything stays as it was. */
  readonly onClose: () => void;
  /** Only while there is something to reset. */
  readonly onReset?: () => void;
  /** What the button says: "Show bets". Nothing applies before that. */
  readonly applyText: string;
  /** False while the list shows just that already. */
  readonly canApply?: boolean;
  readonly onApply: () => void;
  /** Begins the names by which tests find its parts. */
  readonly testName?: string;
  /** Fields and chip groups. */
  readonly children: ReactNode;
}

/** The content of a page on a sheet where the player chooses what a list shows. */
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
