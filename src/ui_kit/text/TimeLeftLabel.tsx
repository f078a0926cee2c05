import { StyleSheet, View } from "react-native";
import { AppText } from "./AppText";

interface Props {
  /** "4 min", or what to say once it has begun. */
  readonly left: string;
  /** The time by the clock. */
  readonly clock: string;
  readonly isOver?: boolean;
}

/** When something in a list begins. */
export const TimeLeftLabel = ({ left, clock, isOver = false }: Props) => (
  <View style={styles.column}>
    <AppText weight={600} color={isOver ? "textSecondary" : "textPrimary"} numberOfLines={1}>
      {left}
    </AppText>
    <AppText size="caption" color="textSecondary">
      {clock}
    </AppText>
  </View>
);

const styles = StyleSheet.create({ column: { alignItems: "flex-end" } });
