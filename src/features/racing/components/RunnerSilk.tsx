import { Image } from "expo-image";
import { View } from "react-native";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { useFailedPictures } from "@/ui_kit/pictures/useFailedPictures";

interface Props {
  /** URL of a picture of the jockey's jacket. */
  readonly source: string | undefined;
  readonly size?: number;
}

/** The jockey's jacket, or a horse icon if there is no picture. */
export function RunnerSilk({ source, size = 20 }: Props) {
  const { failed, addFailed } = useFailedPictures();
  if (!source || failed.includes(source)) {
    return <AppIcon name="horseRacing" size={size} color="iconSecondary" />;
  }
  return (
    <View style={{ width: size, height: size }}>
      <Image
        source={source}
        contentFit="contain"
        transition={300}
        aria-hidden
        onError={() => addFailed(source)}
        style={{ width: size, height: size }}
      />
    </View>
  );
}
