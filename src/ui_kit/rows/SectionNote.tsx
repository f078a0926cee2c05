import { StyleSheet, View } from "react-native";
import { manualRetries } from "@/core/backend/manualRetries";
import { translate } from "@/core/localization/translate";
import { SmallButton } from "../buttons/SmallButton";
import { AppText } from "../text/AppText";

interface Props {
  /** One sentence. */
  readonly text: string;
  /** After a failure. */
  readonly onRetry?: () => void;
  /** Whether it stands among fields, which begin before the words. */
  readonly isField?: boolean;
}

/** A row in place of content that isn't there. */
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
  // A button that would leave it less takes a line of its own.
  text: { flexGrow: 1, flexShrink: 1, flexBasis: "40%" },
});
