import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { TopAlignedSwitcher } from "@/ui_kit/frames/TopAlignedSwitcher";
import { AppText } from "@/ui_kit/text/AppText";
import { LiteModeController } from "./LiteModeController";

interface Props {
  /** Shown in place of the children; without it, nothing is. */
  readonly placeholder?: string;
  readonly children: ReactNode;
}

/** Hides what costs data, such as pictures, from players who want pages with less on them. */
export function LiteModeSwitcher({ placeholder, children }: Props) {
  const isLite = useController(LiteModeController, ({ isLiteMode }) => isLiteMode);
  return (
    <TopAlignedSwitcher contentKey={isLite ? "lite" : "full"}>
      {isLite ? placeholder !== undefined && <Placeholder text={placeholder} /> : children}
    </TopAlignedSwitcher>
  );
}

function Placeholder({ text }: { readonly text: string }) {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.placeholder, { backgroundColor }]}>
      <AppText color="textSecondary" style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 5 },
  text: { textAlign: "center" },
});
