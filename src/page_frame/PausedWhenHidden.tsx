/*
 * Gives its children a visibility and an update gate of their own. The visibility is shown only
 * while `isSeen` holds and the surrounding one is shown too, so nested views pause together; it in
 * turn opens the gate.
 */
import { type ReactNode, useEffect, useState } from "react";
import {
  useViewVisibility,
  ViewVisibility,
  ViewVisibilityProvider,
} from "@/core/navigation/ViewVisibility";
import { UpdateGate, UpdateGateProvider } from "@/core/state/UpdateGate";

interface Props {
  readonly isSeen: boolean;
  readonly children: ReactNode;
}

/** Holds back the updates of its children while they're hidden. */
export function PausedWhenHidden({ isSeen, children }: Props) {
  const around = useViewVisibility();
  // Only the initial value; the effect below passes on later changes, while the object stays the
  // same for its consumers.
  const [visibility] = useState(() => new ViewVisibility(isSeen && around.isShown));
  const [gate] = useState(() => new UpdateGate());
  useEffect(() => {
    const show = () => {
      visibility.setShown(isSeen);
      return () => visibility.setShown(false);
    };
    return around.whileShown(show);
  }, [around, visibility, isSeen]);
  useEffect(() => visibility.whileShown(() => gate.open()), [visibility, gate]);
  return (
    <UpdateGateProvider value={gate}>
      <ViewVisibilityProvider value={visibility}>{children}</ViewVisibilityProvider>
    </UpdateGateProvider>
  );
}
