import type { ComponentProps } from "react";
import { AppText } from "./AppText";
import { Marquee } from "./Marquee";

interface Props extends Omit<ComponentProps<typeof AppText>, "children" | "numberOfLines"> {
  readonly text: string;
}

/** A text on one line. One that is too long for it runs past, again and again. */
export const MarqueeText = ({ text, ...look }: Props) => (
  <Marquee gap={40} msPerPoint={30}>
    <AppText {...look} numberOfLines={1}>
      {text}
    </AppText>
  </Marquee>
);
