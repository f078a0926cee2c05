import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { announce } from "@/core/platform/announce";
import { AppText } from "../text/AppText";

export interface FieldBound {
  readonly text: string;
  readonly isBroken: boolean;
  readonly testID?: string;
}

interface Props {
  readonly minimum?: FieldBound;
  readonly maximum?: FieldBound;
}

/** A field's minimum and maximum, below it. The broken one turns red. */
export const FieldBounds = ({ minimum, maximum }: Props) => (
  <View style={styles.bounds}>
    <Bound bound={minimum} />
    <Bound bound={maximum} />
  </View>
);

function Bound({ bound }: { readonly bound: FieldBound | undefined }) {
  const broken = bound?.isBroken ? bound.text : undefined;
  useEffect(() => {
    if (broken) announce(broken);
  }, [broken]);
  // An empty view keeps the other bound at its end of the row.
  if (!bound) return <View />;
  const { text, isBroken, testID } = bound;
  return (
    <AppText
      // Remounts when broken: browsers only announce an alert when it appears.
      key={String(isBroken)}
      role={isBroken ? "alert" : undefined}
      size="caption"
      color={isBroken ? "fieldErrorText" : "textSecondary"}
      testID={testID}
    >
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({
  bounds: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: 8,
    marginTop: 4,
    paddingHorizontal: 8,
  },
});
