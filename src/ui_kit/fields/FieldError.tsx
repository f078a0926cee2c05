import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { announce } from "@/core/platform/announce";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { ExpandCollapse } from "../frames/ExpandCollapse";
import { AppText } from "../text/AppText";

interface Props {
  /** Nothing closes the line. */
  readonly text?: string;
  readonly testID?: string;
}

/** What is wrong with a field, right under it. */
export function FieldError({ text, testID }: Props) {
  // The text stays while the line closes.
  const [shown, setShown] = useState(text);
  if (text && text !== shown) setShown(text);
  useEffect(() => {
    // iPhones know no live regions.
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
