import { Children, type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "../text/AppText";
import { usePageAboveKeyboard } from "./KeyboardDock";

interface Props {
  /** One button, or two: the grey one first, the solid one last. */
  readonly children: ReactNode;
  /** The sum that the button is about, as an `AmountRow`. */
  readonly sum?: ReactNode;
  /** One sentence, which may be a `LinkedText`. */
  readonly caption?: ReactNode;
  readonly captionTestID?: string;
}

/**
 * A page's buttons, fixed at its lower edge: place it after the scrollable content, not inside. While
 * the player types, it stays above the keyboard.
 */
export function PageFooter({ children, sum, caption, captionTestID }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  const insets = useContext(SafeAreaInsetsContext);
  const isOnKeyboard = usePageAboveKeyboard();
  const paddingBottom = isOnKeyboard ? 8 : 12 + (insets?.bottom ?? 0);
  return (
    <View style={[styles.footer, { backgroundColor, paddingBottom }]}>
      {sum !== undefined && <View style={styles.text}>{sum}</View>}
      <View style={styles.buttons}>
        {Children.toArray(children).map((button, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a button keeps its place.
          <View key={index} style={styles.button}>
            {button}
          </View>
        ))}
      </View>
      {caption !== undefined && (
        <AppText size="caption" color="textSecondary" style={styles.text} testID={captionTestID}>
          {caption}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 8, paddingTop: 8, paddingHorizontal: 8 },
  text: { paddingHorizontal: 8 },
  buttons: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
});
