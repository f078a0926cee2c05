import type { ComponentProps, ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { translate } from "@/core/localization/translate";
import { PageContent } from "@/ui_kit/states/PageContent";

interface Props extends Pick<ComponentProps<typeof ScrollView>, "refreshControl"> {
  readonly status: LoadStatus;
  readonly onRetry: () => void;
  /** What players have to know all the same. */
  readonly children: ReactNode;
}

/** Takes the place of the payment methods where there are none, or they didn't load. */
export const NoPaymentMethods = ({ refreshControl, children, ...state }: Props) => (
  <ScrollView contentContainerStyle={styles.page} refreshControl={refreshControl}>
    {children}
    <PageContent
      {...state}
      isEmpty
      skeleton={null}
      empty={{
        drawing: "wallet",
        title: translate("WALLET.ERROR.NO_SEARCH_RESULTS.TITLE"),
        text: translate("WALLET.ERROR.NO_SEARCH_RESULTS.TEXT"),
      }}
      errorTitle={translate("WALLET.ERROR.METHODS")}
    >
      {null}
    </PageContent>
  </ScrollView>
);

const styles = StyleSheet.create({ page: { flexGrow: 1 } });
