import { type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { BalanceKind } from "@/core/navigation/pages";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { useAutoRotate } from "../../game/components/useAutoRotate";

interface Props {
  readonly title: string;
  /** The player's balance to show in the app bar. */
  readonly balance?: BalanceKind;
  /** Shown between the app bar and the product. */
  readonly bar?: ReactNode;
  readonly children: ReactNode;
}

/** A page for a third-party product, which fills the screen in landscape. */
export function ProductPage({ title, balance = "casino", bar, children }: Props) {
  const isTurned = useAutoRotate();
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <View style={styles.page}>
      {!isTurned && (
        <>
          <MainAppBar title={title} actions={<AppBarAccountArea kind={balance} />} />
          {bar}
        </>
      )}
      <View
        style={[
          styles.page,
          {
            paddingTop: isTurned ? insets?.top : 0,
            // Keeps clear of the camera, whichever side it's on.
            paddingHorizontal: Math.max(insets?.left ?? 0, insets?.right ?? 0),
            paddingBottom: insets?.bottom,
          },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
