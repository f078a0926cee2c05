import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { openUrl } from "@/core/links/openUrl";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";

interface Props {
  readonly text: string;
  /** The page to open on a tap; none if empty. */
  readonly url: string;
  /** Before the text. */
  readonly mark?: ReactNode;
}

/** A notice required by law, with a link to more information. */
export function LegalBanner({ text, url, mark }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  const isLink = url !== "";
  return (
    <CustomTapArea
      role={isLink ? "link" : "none"}
      onTap={isLink ? () => openUrl(url) : undefined}
      style={[styles.banner, { backgroundColor }]}
    >
      {mark}
      <AppText size="small" numberOfLines={5} style={styles.text}>
        {text}
      </AppText>
      {isLink && <AppIcon name="external" size={20} color="iconSecondary" />}
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  banner: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  text: { flex: 1 },
});
