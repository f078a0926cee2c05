/*
 * Lists the player's accounts by currency and switches between them after a confirmation. The
 * choice is remembered in `wanted`, and the request goes to `ChildSessionController`. The page
 * learns of success from the session's profile: once its currency is the wanted one, the page
 * closes itself. Meanwhile the last known accounts stay visible but disabled.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { parentCurrency } from "@/core/session/parentCurrency";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import type { UserWalletModel } from "@/features/auth/UserProfile";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { UserBalanceWidget } from "../user_page/components/UserBalanceWidget";

/** The player's accounts, one for each currency: the app plays from one of them at a time. */
export function MultiWalletPage({ close }: PageProps<"MultiWalletPage">) {
  const accounts = useController(ChildSessionController);
  const isSwitching = useController(ChildSessionController, (it) => it.isSwitching);
  const own = useController(UserSessionController, (it) => it.profile.balance);
  const { currency, wallets } = own;
  // During a switch there's no profile, so the last known accounts stay.
  const [known, setKnown] = useState(wallets);
  // Setting state while rendering makes React render again at once, without showing the old list
  // first. The comparison by identity ends this after one round, as `known` is then the same
  // array.
  if (wallets.length > 0 && wallets !== known) setKnown(wallets);
  const hide = useHiddenText();
  // Undefined until the player confirms a switch, so opening the page never closes it.
  const [wanted, setWanted] = useState<string>();
  // An effect event sees the latest `wanted` without being run by it. From EUR to USD: confirming
  // sets `wanted` to "USD", and nothing closes until the profile's currency becomes "USD".
  const onAccount = useEffectEvent((current: string) => {
    if (current === wanted) close();
  });
  // Only the currency is a dependency, so the check runs at the first render and at each change of
  // account.
  useEffect(() => onAccount(currency), [currency]);

  const choose = async (next: string) => {
    // Tapping the current account ends here without a question, and so does declining.
    if (next === currency || !(await askToSwitch())) return;
    // Set before the request, so that the chosen row can be marked as soon as the switch begins.
    setWanted(next);
    // The main account is returned to, while the others need a child session.
    if (next === parentCurrency()) accounts.returnToParent();
    else accounts.requestChildSession(next);
  };
  // If the player plays in EUR, the EUR row shows the profile's balance and a USD row shows the
  // balance from the list.
  const format = ({ balance, currencyId }: UserWalletModel) => {
    // Only the current account gets pushes, so its own balance is newer than the list's.
    const amount = formatAmount(currencyId === currency ? own.balance : balance, {
      isGrouped: true,
      currency: currencyId,
    });
    // The currency comes from the wallet, since the rows have different ones. `hide` goes last,
    // over the finished text.
    return hide(appendCurrencySymbol(amount, { currency: currencyId }));
  };
  // During a switch the mark is on the wanted account, otherwise on the current one, so it returns
  // by itself if the switch ends without a change. Disabled rows keep a second switch from
  // starting in between.
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("MULTI_WALLET.FILTER.TITLE")} />
      <PlayersOnly>
        <ScrollView>
          <SectionHeader title={translate("MULTI_WALLET.BALANCE.AVAILABLE_BALANCE")} />
          <View style={styles.balance}>
            <UserBalanceWidget />
          </View>
          {known.length > 0 && (
            <SectionHeader title={translate("MULTI_WALLET.SUBTITLE.CURRENCY")} />
          )}
          <View role="radiogroup">
            {known.map((wallet) => (
              <ChoiceRow
                key={wallet.clientId}
                title={wallet.currencyId}
                value={format(wallet)}
                isEnabled={!isSwitching}
                isChosen={wallet.currencyId === (isSwitching ? wanted : currency)}
                onChoose={() => choose(wallet.currencyId)}
              />
            ))}
          </View>
        </ScrollView>
      </PlayersOnly>
    </View>
  );
}

/**
 * Only the confirming answer carries `isYes`. `choose` goes on only if the awaited result is
 * truthy.
 */
const askToSwitch = () =>
  showAppAlertDialog(translate("MULTI_WALLET.POPUP.TITLE"), {
    subtitle: translate("MULTI_WALLET.POPUP.SUB_TITLE"),
    answers: [
      {
        label: translate("MULTI_WALLET.POPUP.CONFIRM_BUTTON"),
        style: "constructive",
        isYes: true,
      },
      { label: translate("MULTI_WALLET.POPUP.DECLINE_BUTTON"), style: "cancel" },
    ],
  });

const styles = StyleSheet.create({
  page: { flex: 1 },
  balance: { paddingHorizontal: 16, paddingVertical: 12 },
});
