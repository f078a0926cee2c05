/*
 * Shows one payment's page in a web view and turns what happens there into calls on the payment
 * controller. URLs that the page wants to load first pass the navigation decision, which can
 * report a bank's app, a result or an end through `frame`. A success removes the payment from the
 * controller's open set; the component notices that and calls `close`.
 */
import { useContext, useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { webPlaces } from "@/core/config/webPlaces";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { trackPaymentPageClose, trackPaymentPageOpen } from "../../payments/walletEvents";
import { decidePaymentPageNavigation } from "../decidePaymentPageNavigation";
import { PaymentPageController, type ShownPayment } from "../PaymentPageController";

interface Props {
  readonly payment: ShownPayment;
  readonly close: () => void;
}

/** The page of the payment provider. It returns to the app when the player is done. */
export function PaymentFrame({ payment, close }: Props) {
  const { paymentId, direction, method, page } = payment;
  const payments = useController(PaymentPageController);
  const { sheetBarrier } = useAppTheme();
  const paddingBottom = useContext(SafeAreaInsetsContext)?.bottom;
  const enter = useEffectEvent(() => trackPaymentPageOpen(direction, method));
  const leave = useEffectEvent(() => payments.leavePage(payment));
  // Leaving on unmount covers the back button as well as `close`. It does nothing if a success has
  // already removed the payment.
  useEffect(() => {
    enter();
    return () => leave();
  }, []);

  // The payment may have succeeded elsewhere, even while another page lies above this one.
  const isOver = useController(PaymentPageController, (it) => !it.isOpen(payment));
  const end = useEffectEvent(close);
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);

  const frame = {
    paymentId,
    close,
    // Called before the bank's app opens, so the payment is already stored when the player leaves.
    onBankApp: () => payments.goOnOutside(payment),
    onReturn: (address: string) => payments.returnFromPage(address, payment),
  };
  // New windows pass no `isMainFrame`, so the default `true` applies: they don't get an iframe's
  // freedom to use other schemes.
  const mayGo = (address: string, isMainFrame?: boolean) =>
    decidePaymentPageNavigation(address, frame, isMainFrame);
  // Pages of this host are drawn transparent, above the theme's barrier colour.
  const isExchange = isAddressAt(page.url, [webPlaces.exchangePaymentHost]);
  return (
    <>
      <MainAppBar
        title={method.displayName}
        onBack={() => trackPaymentPageClose(direction, method)}
      />
      <View
        style={[styles.page, { paddingBottom }, isExchange && { backgroundColor: sheetBarrier }]}
      >
        <WebPageContent
          page={page}
          isTransparent={isExchange}
          onNavigate={mayGo}
          onOpenWindow={(address) =>
            mayGo(address) && isWebAddress(address) && openOutsideLink(address)
          }
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
