/*
 * Renders the content of the explanation alert: the verdict, the web pages it names, and a note
 * that it was written by AI. Sources pass through a filter and a map before any link is built, so
 * openUrl gets nothing that isWebAddress has rejected.
 */
import { StyleSheet, View } from "react-native";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openUrl } from "@/core/links/openUrl";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import type { DudExplainAnswer } from "../../explain/DudExplainAnswer";

interface Props {
  readonly answer: DudExplainAnswer;
}

/** An AI-written explanation of the bet's result, with its sources. */
export const DudExplanationSources = ({ answer: { explanation, sources } }: Props) => {
  // Only web pages: other URLs could start apps, or worse. Keyed by URL, since a page may be listed
  // twice.
  const pages = new Map(sources.filter(({ url }) => isWebAddress(url)).map((it) => [it.url, it]));
  // If no source is left, the heading goes too. A page listed twice is one link: the map keeps the
  // place of the first entry but the title of the last. A source without a title shows its URL
  // instead.
  return (
    <View style={styles.column}>
      <AppText>{explanation.verdict}</AppText>
      {pages.size > 0 && (
        <View>
          <AppText weight={600}>{translate("MY_BETS.SOURCES")}</AppText>
          {[...pages.values()].map(({ url, title }) => (
            <CustomTapArea key={url} role="link" onTap={() => openUrl(url)} style={styles.link}>
              <AppText color="accentLink" numberOfLines={2} style={styles.underlined}>
                {title || url}
              </AppText>
            </CustomTapArea>
          ))}
        </View>
      )}
      <AppText size="caption" color="textSecondary">
        {translate("MY_BETS.AI_DISCLAIMER")}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { alignSelf: "stretch", gap: 12, paddingTop: 8 },
  link: { minHeight: 44, justifyContent: "center" },
  underlined: { textDecorationLine: "underline" },
});
