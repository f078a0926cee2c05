/*
 * Draws a low button whose text turns invisible under a spinner while loading, when taps are
 * ignored too. The spinner is drawn here rather than by the tap area, which would by default drop
 * the content and with it the button's background and width.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { Spinner } from "../states/Spinner";
import { AppText } from "../text/AppText";
import { CustomTapArea } from "./CustomTapArea";

interface Props {
  readonly text: string;
  readonly onTap: () => void;
  readonly isLoading?: boolean;
}

/** A button within a row. */
export function SmallButton({ text, onTap, isLoading = false }: Props) {
  const { greyButtonFill: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      label={text}
      isEnabled={!isLoading}
      aria-busy={isLoading || undefined}
      hitSlop={{ top: 6, bottom: 6 }}
      onTap={onTap}
    >
      <View style={[styles.body, { backgroundColor }]}>
        <AppText
          weight={600}
          color="greyButtonText"
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          style={isLoading && styles.hidden}
        >
          {text}
        </AppText>
        {isLoading && (
          <View style={styles.spinner}>
            <Spinner size={16} color="greyButtonText" />
          </View>
        )}
      </View>
    </CustomTapArea>
  );
}

/**
 * The height of 32 and the tap area's `hitSlop` of 6 above and below give 32 + 12 = 44 to touch. A
 * change of one calls for a look at the other.
 */
const styles = StyleSheet.create({
  body: {
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 12,
    borderRadius: 5,
  },
  // Stays in the layout under the spinner, so that the button keeps its width.
  hidden: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
