import Svg, { Path } from "react-native-svg";
import type { VectorIcon } from "@/core/content/vectorIcons";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  readonly icon: VectorIcon;
  /** The width follows from this; if there isn't room for it, the picture is smaller. */
  readonly height: number;
  readonly color: ColorRole;
  readonly testID?: string;
}

/** A vector picture in a single colour. Hidden from screen readers: its parent needs a label. */
export function VectorPicture({ icon, height, color, testID }: Props) {
  const fill = useAppTheme()[color];
  return (
    <Svg
      testID={testID}
      aria-hidden
      width={(height * icon.width) / icon.height}
      height={height}
      viewBox={`0 0 ${icon.width} ${icon.height}`}
      fill={fill}
      style={shrinking}
    >
      {icon.paths.map((path) => (
        <Path key={path} d={path} />
      ))}
    </Svg>
  );
}

const shrinking = { maxWidth: "100%" } as const;
