/*
 * Lists the player's bank accounts and offers to add another up to a limit. The accounts, their
 * status and the busy flag come from BankAccountsController, and the list is watched while
 * mounted. The footer with the button to add stands outside the scrolling list and waits until the
 * number of accounts is known. The same number decides whether accounts may be deleted.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { WalletListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { BankAccountsController } from "../bank_accounts/BankAccountsController";
import { BankAccountCard } from "../bank_accounts/components/BankAccountCard";

/**
 * Enforced here by the button alone: with 2 accounts it's enabled, with 3 it's disabled but still
 * visible.
 */
const maxAccounts = 3;

/** The accounts at banks to which the player withdraws. */
export const BankAccountsPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("BANK_ACCOUNTS.TITLE")} />
    <PlayersOnly>
      <BankAccounts />
    </PlayersOnly>
  </View>
);

function BankAccounts() {
  // `load` serves both pulling down and retrying. It's passed without its resource, as `watch` is,
  // so neither may rely on the caller for `this`.
  const { watch, load } = useController(BankAccountsController).accounts;
  const status = useController(BankAccountsController, (it) => it.accounts.status);
  const accounts = useController(BankAccountsController, (it) => it.accounts.value);
  // One flag for the whole controller rather than for one account, so the button to add shows
  // loading whenever the controller is busy.
  const isBusy = useController(BankAccountsController, (it) => it.isBusy);
  useEffect(() => watch(), [watch]);
  // Before a first answer the list is empty too, and 0 accounts would enable the button for a
  // player who may already have 3. So the footer stays away during a first load or after its
  // failure. It remains during a reload that still has accounts, and shows without a caption once
  // an empty list has loaded.
  const isKnown = status === "loaded" || accounts.length > 0;
  // An account can be deleted only while there is another: with 2 accounts both can go, with 1 the
  // last one must stay.
  return (
    <>
      <ScrollView
        contentContainerStyle={styles.list}
        refreshControl={
          <PullToRefresh
            isRefreshing={status === "loading" && accounts.length > 0}
            onRefresh={load}
          />
        }
      >
        <PageContent
          status={status}
          isEmpty={accounts.length === 0}
          skeleton={<WalletListSkeleton count={2} />}
          empty={{
            drawing: "wallet",
            title: translate("BANK_ACCOUNTS.EMPTY_PAGE.TITLE"),
            text: translate("BANK_ACCOUNTS.EMPTY_PAGE.SUB_TITLE"),
          }}
          onRetry={load}
        >
          {accounts.map((account) => (
            <BankAccountCard key={account.id} account={account} canDelete={accounts.length > 1} />
          ))}
        </PageContent>
      </ScrollView>
      {isKnown && (
        <PageFooter caption={accounts.length > 0 ? translate("BANK_ACCOUNTS.MOST") : undefined}>
          <CustomButton
            style="secondary"
            text={translate("BANK_ACCOUNTS.BTN_TXT")}
            isEnabled={accounts.length < maxAccounts}
            isLoading={isBusy}
            onTap={() => openPage("BankAccountFormPage")}
          />
        </PageFooter>
      )}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { flexGrow: 1 } });
