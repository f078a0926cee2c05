/*
 * Draws a sideways scrolling strip of picture links below a divider, or nothing at all. The links
 * come from their controller, while the login state and the brand's values decide whether this
 * viewer gets to see them.
 */
import { ScrollView, StyleSheet } from "react-native";
import { frameValues } from "@/core/brand/frameValues";
import { openUrl } from "@/core/links/openUrl";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { SocialLinksController } from "./SocialLinksController";

/**
 * Both hooks run before the early `return`, so their order stays the same when the row appears or
 * disappears.
 */
export function SocialLinksRow() {
  const links = useController(SocialLinksController, ({ socialLinks }) => socialLinks);
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  // Editors hide the whole row by emptying the first address.
  if (!links[0]?.url || !(isLoggedIn || frameValues.showsSocialLinksToGuests)) return null;
  return (
    <>
      <HairlineDivider />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {links
          .filter(({ url }) => url)
          .map(({ url, image }) => (
            <CustomTapArea
              key={url}
              role="link"
              label={hostOf(url)}
              onTap={() => openUrl(url)}
              style={styles.link}
            >
              <SmartImageWidget source={image} width={24} />
            </CustomTapArea>
          ))}
      </ScrollView>
    </>
  );
}

const hostOf = (url: string) => url.replace(/^https?:\/\/(www\.)?|\/.*$/g, "");

/**
 * The picture is 24 wide in a tap area of 44, which leaves 10 on either side.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 6 },
  link: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
