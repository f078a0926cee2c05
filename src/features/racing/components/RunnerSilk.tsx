import { Image } from "expo-image";
import { View } from "react-native";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { useFailedPictures } from "@/ui_kit/pictures/useFailedPictures";

interface Props {
  /** The address of a picture of the jacket, or nothing. */
  readonly source: string | undefined;
  readonly size?: number;
}

/** What the jockey wears; a horse where nobody knows. */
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
