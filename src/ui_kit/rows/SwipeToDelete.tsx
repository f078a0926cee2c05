import { memo, type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { useSwipeAside } from "../motion/useSwipeAside";
import { AppIcon } from "../pictures/AppIcon";

interface Props {
  /** Lists recycle their rows: with another id, the delete button is hidden again. */
  readonly id: number;
  /** The button's label for screen readers. */
  readonly label: string;
  /** If false, it can be neither swiped nor deleted. */
  readonly isEnabled?: boolean;
  readonly onDelete: () => void;
  readonly testID?: string;
  readonly children: ReactNode;
}

/** The button's share of the row's width. */
const share = 0.2;

/** Swiping the row towards its start reveals a delete button. */
export function SwipeToDelete(props: Props) {
  const { id, label, isEnabled = true, onDelete, testID, children } = props;
  const { pageBackground } = useAppTheme();
  const { offset, panHandlers, move, onLayout } = useSwipeAside(id, share);
  const latest = useRef(onDelete);
  useLayoutEffect(() => {
    latest.current = onDelete;
  });
  const [remove] = useState(() => () => latest.current());
  return (
    <View onLayout={onLayout}>
      <DeleteButton {...{ label, isEnabled, move, testID }} onTap={remove} />
      <Animated.View
        {...(isEnabled && panHandlers)}
        style={{ backgroundColor: pageBackground, transform: [{ translateX: offset }] }}
      >
        {children}
      </Animated.View>
    </View>
  );
}

interface ButtonProps {
  readonly label: string;
  readonly isEnabled: boolean;
  readonly onTap: () => void;
  /** Reveals or hides the button. */
  readonly move: (goesAside: boolean) => void;
  readonly testID?: string;
}

/** Memoised: no re-render when only the row changes, as with a new price. */
const DeleteButton = memo(function DeleteButton(props: ButtonProps) {
  const { label, isEnabled, onTap, move, testID } = props;
  const { surfaceVariant: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      label={label}
      testID={testID}
      isEnabled={isEnabled}
      onTap={onTap}
      // Reveals the button for players who reach it by keyboard.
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
