import type { ComponentProps } from "react";
import { AppText } from "./AppText";
import { Marquee } from "./Marquee";

interface Props extends Omit<ComponentProps<typeof AppText>, "children" | "numberOfLines"> {
  readonly text: string;
}

/** A text on a single line, which scrolls sideways if it's too long. */
export const MarqueeText = ({ text, ...look }: Props) => (
  <Marquee gap={40} msPerPoint={30}>
    <AppText {...look} numberOfLines={1}>
      {text}
    </AppText>
  </Marquee>
);
