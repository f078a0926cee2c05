import { memo, type ReactNode } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { BetslipController } from "../../BetslipController";
import type { BetslipSelection } from "../../BetslipSelection";
import { selectionTitle } from "../selectionTexts";
import { useSwipeAside } from "./useSwipeAside";

interface Props {
  readonly selection: BetslipSelection;
  readonly children: ReactNode;
}

/** How much of the row the button takes. */
const share = 0.2;

/** A swipe towards the start shows the button that takes the outcome out of the slip. */
export function SwipeToDelete({ selection, children }: Props) {
  const { eventId } = selection;
  const { pageBackground } = useAppTheme();
  const { offset, panHandlers, move, onLayout } = useSwipeAside(eventId, share);
  return (
    <View onLayout={onLayout}>
      <DeleteButton eventId={eventId} name={selectionTitle(selection)} move={move} />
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
  readonly eventId: number;
  readonly name: string;
  /** Shows the button, or hides it again. */
  readonly move: (goesAside: boolean) => void;
}

/** While only the price of the outcome moves, it isn't drawn anew. */
const DeleteButton = memo(function DeleteButton({ eventId, name, move }: ButtonProps) {
  const betslip = useController(BetslipController);
  const { surfaceVariant: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      label={translate("COUPON.DELETE_SELECTION", { name })}
      testID="SingleDudItemWidget_SlidableAction_Icon_Delete"
      onTap={() => betslip.removeSelection(eventId)}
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
