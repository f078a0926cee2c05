import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { GamesBySport } from "./GamesBySport";

interface Props extends ComponentProps<typeof GamesBySport> {
  readonly title: string;
  /** Shown above the games, also if there are none. */
  readonly header?: ReactNode;
}

/** A whole page of games, with a tab for each sport. */
export const GamesListPageView = ({ title, header, ...games }: Props) => (
  <View style={styles.page}>
    <MainAppBar title={title} actions={<AppBarAccountArea kind="sport" />} />
    {header}
    <GamesBySport {...games} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
