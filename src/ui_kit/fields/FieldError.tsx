import { useState } from "react";
import { StyleSheet, View } from "react-native";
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
