/*
 * Keeps in its own state whether a competition is unfolded, starting with open, and hands its
 * other props on to the header row. The parent hears of each tap but doesn't control the state.
 */
import { type ComponentProps, type ReactNode, useState } from "react";
import { Easing } from "react-native";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { CompetitionRow } from "./CompetitionRow";

interface Props extends Omit<ComponentProps<typeof CompetitionRow>, "isOpen" | "onTap"> {
  readonly children: ReactNode;
  readonly onToggle?: (isCollapsed: boolean) => void;
}

const curve = Easing.bezier(0.42, 0, 1, 1);

/** A competition's header with its games below; a tap on the header hides and shows them. */
export function CollapsibleCompetition({ children, onToggle, ...competition }: Props) {
  const [isOpen, setOpen] = useState(true);

  const toggle = () => {
    setOpen(!isOpen);
    // Still the value from before the tap, which equals the new isCollapsed: true when open games
    // get hidden.
    onToggle?.(isOpen);
  };

  return (
    <>
      <CompetitionRow {...competition} isOpen={isOpen} onTap={toggle} />
      <ExpandCollapse isOpen={isOpen} curve={curve}>
        {children}
      </ExpandCollapse>
    </>
  );
}
