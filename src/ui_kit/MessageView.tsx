/*
 * Centres a title in the free space, with an optional text and an optional button below it.
 */
import { StyleSheet, View } from "react-native";
import { AppText } from "./AppText";
import { CustomButton } from "./CustomButton";

interface Props {
  readonly title: string;
  readonly text?: string;
  /**
   * Text and handler come as one object, so a button can't be given without something to do.
   */
  readonly action?: { readonly text: string; readonly onTap: () => void };
}

/** Takes the place of content that isn't there: what happened, what happens next, one way on. */
export function MessageView({ title, text, action }: Props) {
  return (
    <View style={styles.column}>
      <AppText size="headline" weight={700} style={styles.centred} accessibilityRole="header">
        {title}
      </AppText>
      {text !== undefined && (
        <AppText color="textSecondary" weight={500} style={styles.centred}>
          {text}
        </AppText>
      )}
      {action && (
        <View style={styles.action}>
          <CustomButton style="grey" text={action.text} onTap={action.onTap} />
        </View>
      )}
    </View>
  );
}

/**
 * `flex: 1` makes the column fill its parent, without which there is no height to centre in. The
 * button stands 24 below the text: the gap of 8 and its own margin of 16.
 */
const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: "center", paddingHorizontal: 16, gap: 8 },
  centred: { textAlign: "center" },
  action: { marginTop: 16 },
});
