import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { openTokenAccount } from "../rates/openTokenAccount";

/** Whoever plays in another currency has no tokens in that account. */
export function TokenAccountNotice() {
  const accounts = useController(ChildSessionController);
  const wallets = useController(UserSessionController, ({ profile }) => profile.balance.wallets);
  return (
    <View style={styles.notice}>
      <NoticeBox
        text={translate("STAKE_AND_EARN.TOKEN_ACCOUNT.TEXT")}
        link={{
          text: translate("STAKE_AND_EARN.TOKEN_ACCOUNT.BUTTON"),
          onTap: () => openTokenAccount(accounts, wallets),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { padding: 8 } });
