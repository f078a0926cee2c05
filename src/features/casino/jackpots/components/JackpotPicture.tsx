import Svg, { Circle, Path, Rect } from "react-native-svg";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { findJackpotScene } from "../jackpotScenes";

interface Props {
  /** The jackpot's name, which selects the colours: some jackpots have special ones. */
  readonly name: string;
}

/** Icebergs under a low sun, at the end of the card: the text is at its start. */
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
      <Path d="M192 137l7-29h12v29zM253 51h14v86h-14zM321 71v66h-21z" fill={ice} />
      <Path d="M211 108h12l7 29h-19zM267 51h14v86h-14zM321 71l20 66h-20z" fill={shade} />
      <Path
        d="M190 148h44v2h-44zM272 155h53v2h-53zM338 148h20v2h-20zM238 164h32v2h-32z"
        fill={shade}
      />
    </Svg>
  );
}

const mirrored = { transform: [{ scaleX: -1 }] };
