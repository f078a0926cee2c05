/*
 * Shows a notice with a link that opens the player's token account through
 * `TokenAccountController`; it takes no props and keeps no state of its own.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { TokenAccountController } from "../rates/TokenAccountController";

/** Whoever plays in another currency has no tokens in that account. */
export function TokenAccountNotice() {
  // `open` is an arrow function field, so it can be passed on without losing `this`.
  const tokens = useController(TokenAccountController);
  return (
    <View style={styles.notice}>
      <NoticeBox
        text={translate("STAKE_AND_EARN.TOKEN_ACCOUNT.TEXT")}
        link={{
          text: translate("STAKE_AND_EARN.TOKEN_ACCOUNT.BUTTON"),
          onTap: tokens.open,
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { padding: 8 } });
