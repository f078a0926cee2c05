import { type ComponentProps, useContext, useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SiteFrame } from "./SiteFrame";

interface Props extends ComponentProps<typeof SiteFrame> {
  readonly title?: string;
  /** Runs when the page has gone, by whatever road. */
  readonly onClose?: () => void;
}

/** A whole page of the app with somebody's web page in it. */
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
