import { StyleSheet, View } from "react-native";
import { manualRetries } from "@/core/backend/manualRetries";
import { translate } from "@/core/localization/translate";
import { SmallButton } from "../buttons/SmallButton";
import { AppText } from "../text/AppText";

interface Props {
  /** One sentence. */
  readonly text: string;
  /** Only for a section that failed to load: adds a button to try again. */
  readonly onRetry?: () => void;
  /** Aligns the row with the fields of a form, which begin further out than texts. */
  readonly isField?: boolean;
}

/** A row that replaces missing content: an empty section, or one that failed to load. */
export function SectionNote({ text, onRetry, isField = false }: Props) {
  return (
    <View style={[styles.row, isField && styles.field]}>
      <AppText color="textSecondary" style={styles.text}>
        {text}
      </AppText>
      {onRetry && (
        <SmallButton
          text={translate("LOADING.TRY_AGAIN")}
          onTap={() => manualRetries.run(onRetry)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  field: { paddingHorizontal: 8 },
  // If the text would get less than this, the button wraps to a line of its own.
  text: { flexGrow: 1, flexShrink: 1, flexBasis: "40%" },
});
