import Svg, { Circle, Path, Rect } from "react-native-svg";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { findJackpotScene } from "../jackpotScenes";

interface Props {
  /** Of the jackpot: some have colours of their own. */
  readonly name: string;
}

/** Icebergs under a low sun, at the end of the card: words stand at its start. */
export function JackpotPicture({ name }: Props) {
  const { sky, sea, sun, ice, shade } = findJackpotScene(name);
  const isRightToLeft = useIsRightToLeft();
  return (
    <Svg
      aria-hidden
      width="100%"
      height="100%"
      viewBox="0 0 374 174"
      preserveAspectRatio={isRightToLeft ? "xMinYMid slice" : "xMaxYMid slice"}
      style={isRightToLeft && mirrored}
    >
      <Rect width={374} height={174} fill={sky} />
      <Rect y={137} width={374} height={37} fill={sea} />
      <Circle cx={341} cy={32} r={12} fill={sun} />
      <Path d="M178 137l10-49h14v49zM241 51h14v86h-14zM313 71v66h-21z" fill={ice} />
      <Path d="M202 88h14l9 49h-23zM255 51h14v86h-14zM313 71l20 66h-20z" fill={shade} />
      <Path
        d="M176 148h44v2h-44zM264 155h53v2h-53zM333 148h20v2h-20zM230 164h32v2h-32z"
        fill={shade}
      />
    </Svg>
  );
}

const mirrored = { transform: [{ scaleX: -1 }] };
