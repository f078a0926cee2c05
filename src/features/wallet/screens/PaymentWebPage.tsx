import { useState } from "react";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PaymentFrame } from "../payment_page/components/PaymentFrame";
import { PaymentPageController } from "../payment_page/PaymentPageController";

/** The payment provider's page, for the payment that the player has just ordered. */
export function PaymentWebPage({ close }: PageProps<"PaymentWebPage">) {
  const payments = useController(PaymentPageController);
  // A snapshot: `shown` is reset before the page has finished closing.
  const [payment] = useState(payments.shown);
  return payment ? <PaymentFrame payment={payment} close={close} /> : <MainAppBar />;
}
