import { memo, type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { useSwipeAside } from "../motion/useSwipeAside";
import { AppIcon } from "../pictures/AppIcon";

interface Props {
  /** Lists use their rows again: for another one, the row is back in its place. */
  readonly id: number;
  /** What the button says to screen readers. */
  readonly label: string;
  readonly onDelete: () => void;
  readonly testID?: string;
  readonly children: ReactNode;
}

/** How much of the row the button takes. */
const share = 0.2;

/** A swipe towards the start shows the button that takes the row away. */
export function SwipeToDelete({ id, label, onDelete, testID, children }: Props) {
  const { pageBackground } = useAppTheme();
  const { offset, panHandlers, move, onLayout } = useSwipeAside(id, share);
  const latest = useRef(onDelete);
  useLayoutEffect(() => {
    latest.current = onDelete;
  });
  const [remove] = useState(() => () => latest.current());
  return (
    <View onLayout={onLayout}>
      <DeleteButton label={label} onTap={remove} move={move} testID={testID} />
      <Animated.View
        {...panHandlers}
        style={{ backgroundColor: pageBackground, transform: [{ translateX: offset }] }}
      >
        {children}
      </Animated.View>
    </View>
  );
}

interface ButtonProps {
  readonly label: string;
  readonly onTap: () => void;
  /** Shows the button, or hides it again. */
  readonly move: (goesAside: boolean) => void;
  readonly testID?: string;
}

/** While only the row changes, as with a price that moves, it isn't drawn anew. */
const DeleteButton = memo(function DeleteButton({ label, onTap, move, testID }: ButtonProps) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      label={label}
      testID={testID}
      onTap={onTap}
      // Whoever comes here without a finger sees where they are.
      onFocus={() => move(true)}
      onBlur={() => move(false)}
      style={[styles.action, { backgroundColor }]}
    >
      <AppIcon name="trash" color="errorIcon" />
    </CustomTapArea>
  );
});

const styles = StyleSheet.create({
  action: {
    position: "absolute",
    top: 0,
    bottom: 0,
    end: 0,
    width: `${100 * share}%`,
    alignItems: "center",
    justifyContent: "center",
  },
});
