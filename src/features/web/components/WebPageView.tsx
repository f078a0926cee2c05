import { type ComponentProps, useContext, useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SiteFrame } from "./SiteFrame";

interface Props extends ComponentProps<typeof SiteFrame> {
  readonly title?: string;
  /** Called when the page has closed, whatever closed it. */
  readonly onClose?: () => void;
}

/** A page of the app that shows a web page. */
export function WebPageView({ title, onClose, ...site }: Props) {
  const insets = useContext(SafeAreaInsetsContext);
  const leave = useEffectEvent(() => onClose?.());
  useEffect(() => () => leave(), []);
  return (
    <>
      <MainAppBar title={title} actions={<AppBarAccountArea kind="casino" />} />
      <SiteFrame {...site} />
      <View style={{ height: insets?.bottom }} />
    </>
  );
}
