/*
 * Offers the main account and the token's account as two segments, or a spinner while either
 * controller is busy. A tap on the main segment returns to the parent session, and one on the
 * other asks TokenAccountController to open the account. The selection isn't stored here: it's
 * derived from the profile's currency and the parent currency, so it follows the session.
 */
import { StyleSheet, View } from "react-native";
import { parentCurrency } from "@/core/session/parentCurrency";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { TopAlignedSwitcher } from "@/ui_kit/frames/TopAlignedSwitcher";
import { Spinner } from "@/ui_kit/states/Spinner";
import { TokenAccountController } from "../TokenAccountController";

/** Switches between the main account and the one in the site's token. */
export function TokenWalletSwitch() {
  const isSwitching = useController(ChildSessionController, (it) => it.isSwitching);
  const isWaiting = useController(TokenAccountController, (it) => it.isWaiting);
  // The spinner takes the place of the segments, so the player can't ask for a second switch
  // during the first.
  const isBusy = isSwitching || isWaiting;
  return (
    <View style={styles.area}>
      <TopAlignedSwitcher contentKey={String(isBusy)}>
        <View style={[styles.content, isBusy && styles.busy]}>
          {isBusy ? <Spinner size={20} /> : <Accounts />}
        </View>
      </TopAlignedSwitcher>
    </View>
  );
}

function Accounts() {
  const accounts = useController(ChildSessionController);
  const tokens = useController(TokenAccountController);
  const currency = useController(UserSessionController, ({ profile }) => profile.balance.currency);
  // The selector ignores the controller's value. It's there to read the parent currency again when
  // the session changes.
  const parent = useController(UserSessionController, () => parentCurrency());
  // With parent "EUR" and current currency "USD" the player is in the child account. An empty
  // parent, or one equal to the current currency, means the main account.
  const isInChild = parent !== "" && parent !== currency;
  const choose = (segment: "main" | "child") => {
    if (segment === "main") accounts.returnToParent();
    else tokens.open();
  };
  const selected = isInChild ? "child" : "main";
  // The current account is only known once the profile has loaded.
  if (currency === "") return null;
  // In the main account the parent may be empty, so the first label falls back to the current
  // currency. A tap on the selected segment does nothing.
  return (
    <SegmentedControl
      segments={[
        { value: "main", label: parent || currency },
        { value: "child", label: isInChild ? currency : tokenCurrency },
      ]}
      selected={selected}
      onChanged={(segment) => segment !== selected && choose(segment)}
    />
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, minWidth: 140, height: 54 },
  content: { flex: 1, justifyContent: "center", alignItems: "stretch" },
  busy: { alignItems: "center" },
});
