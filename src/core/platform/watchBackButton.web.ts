import type { End } from "@/core/state/End";

/** A browser's back button can't be taken. Escape stands in for it. */
export function watchBackButton(onPressed: () => void): End {
  const listen = ({ key }: KeyboardEvent) => {
    if (key === "Escape") onPressed();
  };
  addEventListener("keydown", listen);
  return () => removeEventListener("keydown", listen);
}
