import { StyleSheet, View } from "react-native";
import { CustomButton } from "../buttons/CustomButton";
import type { DrawingName } from "../drawings/drawings";
import { StateDrawing } from "../drawings/StateDrawing";
import { useFabInset } from "../frames/FabFrame";
import { AppText } from "../text/AppText";

interface Props {
  readonly drawing: DrawingName;
  readonly title: string;
  /** What to do next, or what happens next. */
  readonly text?: string;
  /** A button for the next step. */
  readonly action?: { readonly text: string; readonly onTap: () => void; readonly testID?: string };
  readonly testID?: string;
  /** For title and text; by default derived from `testID`. */
  readonly titleTestID?: string;
  readonly textTestID?: string;
}

/** The empty or error state of a page: illustration, title, text and button. */
export function EmptyStateView(props: Props) {
  const { drawing, title, text, action, testID } = props;
  const { titleTestID = testID && `${testID}_TITLE` } = props;
  const { textTestID = testID && `${testID}_SUBTITLE` } = props;
  // Keeps the button clear of a floating action button, which would cover it on small phones.
  const fabInset = useFabInset();
  return (
    <View testID={testID} style={styles.column}>
      <View style={styles.space} />
      <StateDrawing name={drawing} />
      <AppText
        size="headline"
        weight={700}
        role="heading"
        style={styles.title}
        testID={titleTestID}
      >
        {title}
      </AppText>
      {Boolean(text) && (
        <AppText weight={500} color="textSecondary" style={styles.text} testID={textTestID}>
          {text}
        </AppText>
      )}
      {action && (
        <View style={styles.action}>
          <CustomButton style="grey" {...action} />
        </View>
      )}
      <View style={[styles.space, action && { minHeight: fabInset }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: "center", padding: 16 },
  space: { flexGrow: 1 },
  title: { textAlign: "center", marginTop: 16 },
  text: { textAlign: "center", marginTop: 4 },
  action: { alignSelf: "stretch", marginTop: 16 },
});
