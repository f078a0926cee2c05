import { StyleSheet, View } from "react-native";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly title: string;
  readonly text: string;
}

/** Explains what the search can find, to players who haven't typed anything yet. */
export const SearchInvitation = ({ title, text }: Props) => (
  <View style={styles.column}>
    <AppText size="headline" weight={700} role="heading" style={styles.text}>
      {title}
    </AppText>
    <AppText color="textSecondary" style={styles.text}>
      {text}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  column: { gap: 4, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 16 },
  text: { textAlign: "center" },
});
