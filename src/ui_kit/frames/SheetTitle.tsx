/*
 * Shows one line of text as a heading and spreads the props from useDialogTitle on its view, so
 * that the dialog around it can supply an id and a ref.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";
import { AppText } from "../text/AppText";
import { useDialogTitle } from "./dialogTitle";

interface Props {
  readonly text: string;
  readonly testID?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** The title of a bottom sheet. */
export const SheetTitle = ({ text, testID, style }: Props) => (
  <View {...useDialogTitle()} role="heading" style={style}>
    <AppText
      size="title"
      weight={600}
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      testID={testID}
    >
      {text}
    </AppText>
  </View>
);
