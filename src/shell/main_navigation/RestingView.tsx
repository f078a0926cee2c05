/*
 * Gives its children a `Rest` of their own and tells them whether they're seen. Both also depend
 * on the page around it, so what is nested in a hidden page rests too, whatever its own `isSeen`
 * says.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Rest, RestProvider } from "@/core/state/Rest";
import { PageShownProvider, useIsPageShown } from "./useIsPageShown";

interface Props {
  readonly isSeen: boolean;
  readonly children: ReactNode;
}

/** News wait for as long as nobody sees what it holds. */
export function RestingView({ isSeen, children }: Props) {
  const [rest] = useState(() => new Rest());
  const isAwake = useIsPageShown() && isSeen;
  // What `interrupt` returns becomes the effect's cleanup: it runs when the view goes out of sight
  // or unmounts.
  useEffect(() => (isAwake ? rest.interrupt() : undefined), [rest, isAwake]);
  return (
    <RestProvider value={rest}>
      <PageShownProvider value={isAwake}>{children}</PageShownProvider>
    </RestProvider>
  );
}
