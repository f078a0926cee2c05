/*
 * Turns userPageGroups into headers with link rows beneath them. Whether a row is shown is asked
 * anew on each render, while the player's session supplies the values beside the titles.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { userPageGroups } from "./userPageGroups";

/** Links to all pages about the player and their account that this site has. */
export function UserPageMenu() {
  const session = useController(UserSessionController, ({ profile }) => profile.session);
  return userPageGroups.map(({ title, items }) => {
    const shown = items.filter(({ isShown }) => isShown());
    // A header without rows would be left standing if the empty group weren't dropped here.
    if (shown.length === 0) return null;
    return [
      <SectionHeader key={title} title={translate(title)} />,
      ...shown.map((item) => (
        <LinkRow
          key={item.title}
          icon={item.icon}
          title={translate(item.title)}
          value={item.findValue?.(session)}
          testID={`SettingsMenuRow_buildTitle_Text_${translate(item.title)}`}
          onTap={item.opens}
        />
      )),
    ];
  });
}
