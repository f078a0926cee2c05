/*
 * Picks what represents a provider, in up to two steps: it waits for the partner's icon if the
 * provider names one, and otherwise, or if none was found, uses the app's logo or the title as
 * text.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { loadVectorIcon, type VectorIcon } from "@/core/content/vectorIcons";
import { findProviderLogo } from "@/ui_kit/pictures/providerLogos";
import { VectorPicture } from "@/ui_kit/pictures/VectorPicture";
import { AppText } from "@/ui_kit/text/AppText";
import type { CasinoProvider } from "../CasinoProvider";

interface Props {
  readonly provider: CasinoProvider;
}

/**
 * Shared by the logo and its placeholder, so the layout doesn't jump when the icon arrives.
 */
const height = 24;

/** A provider's logo: the partner's version, or else the app's, or else the name. */
export function CasinoProviderPreview({ provider: { name, title, icon } }: Props) {
  const partnersOwn = useVectorIcon(icon);
  if (partnersOwn === "loading") return <View style={styles.waiting} />;
  const logo = partnersOwn ?? findProviderLogo(name);
  if (logo) {
    return (
      <VectorPicture
        icon={logo}
        height={height}
        color="textPrimary"
        testID={`CasinoProviderPreview_SvgPicture_${title}`}
      />
    );
  }
  return (
    <AppText weight={600} numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.title}>
      {title}
    </AppText>
  );
}

/**
 * Gives undefined if there is no name or no icon was found, and "loading" until that is known.
 */
function useVectorIcon(name: string | undefined): VectorIcon | "loading" | undefined {
  const [loaded, setLoaded] = useState<{ readonly name: string; readonly icon?: VectorIcon }>();
  useEffect(() => {
    // Cleared on unmount or when the name changes, so a late icon is dropped.
    let isWanted = name !== undefined;
    if (name) loadVectorIcon(name).then((icon) => isWanted && setLoaded({ name, icon }));
    return () => {
      isWanted = false;
    };
  }, [name]);
  if (name === undefined) return undefined;
  // Right after the name changes from "a" to "b", the state still holds the icon of "a"; comparing
  // names gives "loading" instead of the wrong logo.
  return loaded?.name === name ? loaded.icon : "loading";
}

const styles = StyleSheet.create({
  waiting: { height },
  // Leaves room for a badge above two lines of text, even at a large font size.
  title: { textAlign: "center", lineHeight: 17 },
});
