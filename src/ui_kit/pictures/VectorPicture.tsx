import Svg, { Path } from "react-native-svg";
import type { VectorIcon } from "@/core/content/vectorIcons";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  readonly icon: VectorIcon;
  /** As wide as the drawing then is, or smaller where there's no room for that. */
  readonly height: number;
  readonly color: ColorRole;
  readonly testID?: string;
}

/** A drawing in one colour. It says nothing to screen readers: what holds it does. */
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
