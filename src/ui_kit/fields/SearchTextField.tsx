/*
 * Wraps a text field with a magnifying glass and a clear button. The parent owns the text and
 * hears of each change at once, while the search itself waits for a pause in typing. Both typing
 * and clearing go through `search`, which keeps at most one search waiting.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { after } from "@/core/time/timers";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { CustomTextField } from "./CustomTextField";

interface Props {
  readonly value: string;
  readonly onChanged: (text: string) => void;
  /** Debounced by a second; called at once when the field is cleared. */
  readonly onSearch?: (text: string) => void;
  readonly hint?: string;
  readonly autoFocus?: boolean;
  readonly testID?: string;
}

/**
 * In ms.
 */
const typingPause = 1000;

export function SearchTextField(props: Props) {
  const { value, onChanged, onSearch, hint, autoFocus, testID } = props;
  const stopWaiting = useRef<() => void>(undefined);
  // Drops a waiting search when the field is removed, so that `onSearch` isn't called for a screen
  // that's gone.
  useEffect(() => () => stopWaiting.current?.(), []);

  const search = (text: string, pause: number) => {
    // Must come first, also when clearing: otherwise the search for the former text would still
    // run, after the one for the empty text.
    stopWaiting.current?.();
    onChanged(text);
    // With "a" typed at 0 ms and "ab" at 400, the only search is for "ab", at 1400. The clear
    // button passes 0 and doesn't wait.
    if (pause > 0) stopWaiting.current = after(pause, () => onSearch?.(text));
    else onSearch?.(text);
  };

  return (
    <CustomTextField
      testID={testID}
      value={value}
      onChanged={(text) => search(text, typingPause)}
      hint={hint ?? translate("COMPONENTS.SEARCH_TEXT_FIELD.HINT_TEXT")}
      maxLength={50}
      autoFocus={autoFocus}
      returnKeyType="search"
      autoCorrect={false}
      prefix={
        <View style={styles.glass}>
          <AppIcon name="search" size={20} color="iconSecondary" />
        </View>
      }
      suffix={
        value !== "" && (
          <CustomTapArea
            label={translate("FIELDS.CLEAR")}
            testID="SearchTextField_AppIcons.cancel"
            hitSlop={2}
            style={styles.clear}
            onTap={() => search("", 0)}
          >
            <AppIcon name="clear" size={20} color="inputText" />
          </CustomTapArea>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  glass: { paddingStart: 8 },
  clear: { padding: 10 },
});
