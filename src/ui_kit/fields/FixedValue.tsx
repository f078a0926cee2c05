import { StyleSheet, View } from "react-native";
import { AppText } from "../text/AppText";
import { useLeftToRight } from "../text/useLeftToRight";

interface Props {
  readonly label: string;
  readonly value: string;
  readonly labelTestID?: string;
  readonly valueTestID?: string;
}

/** A read-only value among the fields of a form. It has no box, so that nobody tries to edit it. */
export function FixedValue({ label, value, labelTestID, valueTestID }: Props) {
  const leftToRight = useLeftToRight();
  return (
    <View accessible style={styles.value}>
      <AppText size="small" color="textSecondary" testID={labelTestID}>
        {label}
      </AppText>
      <AppText size="title" weight={400} selectable testID={valueTestID}>
        {/^[\d\s+]*$/.test(value) ? leftToRight(value) : value}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ value: { gap: 3, paddingHorizontal: 8 } });
