/*
 * Provides its children with their own `PageSight` and `Rest`. The sight is shown only while
 * `isSeen` holds and the surrounding sight is shown; being shown interrupts the rest.
 */
import { type ReactNode, useEffect, useState } from "react";
import { PageSight, PageSightProvider, usePageSight } from "@/core/navigation/PageSight";
import { Rest, RestProvider } from "@/core/state/Rest";

interface Props {
  readonly isSeen: boolean;
  readonly children: ReactNode;
}

/** News wait for as long as nobody sees what it holds. */
export function RestingView({ isSeen, children }: Props) {
  const around = usePageSight();
  const [sight] = useState(() => new PageSight(isSeen && around.isShown));
  const [rest] = useState(() => new Rest());
  // Runs again when `isSeen` changes, since `show` captures its value.
  useEffect(() => {
    const show = () => {
      sight.setShown(isSeen);
      return () => sight.setShown(false);
    };
    return around.whileShown(show);
  }, [around, sight, isSeen]);
  useEffect(() => sight.whileShown(() => rest.interrupt()), [sight, rest]);
  return (
    <RestProvider value={rest}>
      <PageSightProvider value={sight}>{children}</PageSightProvider>
    </RestProvider>
  );
}
