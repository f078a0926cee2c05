import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { announce } from "@/core/platform/announce";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { ExpandCollapse } from "../frames/ExpandCollapse";
import { AppText } from "../text/AppText";

interface Props {
  /** Without it, the line collapses. */
  readonly text?: string;
  readonly testID?: string;
}

/** A field's error, right below it. */
export function FieldError({ text, testID }: Props) {
  // Keeps the former text while the line collapses.
  const [shown, setShown] = useState(text);
  if (text && text !== shown) setShown(text);
  useEffect(() => {
    // iPhones don't support live regions.
    if (text && runningPlatform === "ios") announce(text);
  }, [text]);
  return (
    <ExpandCollapse isOpen={Boolean(text)}>
      <View aria-live="polite" style={styles.line}>
        <AppText size="micro" color="fieldErrorText" testID={testID}>
          {shown}
        </AppText>
      </View>
    </ExpandCollapse>
  );
}

const styles = StyleSheet.create({ line: { paddingTop: 3, paddingHorizontal: 8 } });
