/*
 * Renders one sent document as a row: its type, a line of facts, its status and a button to share
 * the file. One setting of the site decides about both the file's name and the button, while type,
 * date and status don't depend on it. The row keeps no state; a tap passes the whole document to
 * shareDocument, which reports its own failures.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { shareDocument } from "../shareDocument";
import type { VerificationDocument } from "../VerificationDocument";
import { DocumentStatus } from "./DocumentStatus";

const textOf = (name: string) =>
  translate(`USER.USER_PAGE.DOCUMENTS.TAB.UPLOADED_DOCUMENTS.CELL.${name}`);

/** A document that was sent, and the state of its review. */
export function SentDocumentRow({ document }: { readonly document: VerificationDocument }) {
  const { typeLabel, created, name, imageData } = document;
  const { divider: borderColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  // With files switched off, the row shows neither name nor button, even if the document has both.
  const showsFile = siteConfig().options.userProfileSettings.documents.values.files.enabled;
  // The date isn't forced left to right: its month has the language's own direction, and day and year
  // follow that.
  const date = created && dateFormatPattern(new Date(created), "dayMonthFullYear");
  // Drops the parts that are missing or switched off, so no separator is left over: date and name
  // give "date · name", a date alone gives just the date. With neither, the text is empty and its
  // line isn't rendered.
  const facts = [date, showsFile && name && leftToRight(name)].filter(Boolean).join(" · ");
  const type = translate(typeLabel);
  return (
    <View style={[styles.row, { borderColor }]}>
      <View style={styles.texts}>
        <AppText weight={500}>{type}</AppText>
        {facts !== "" && (
          <AppText size="small" color="textSecondary" numberOfLines={1}>
            {facts}
          </AppText>
        )}
        <DocumentStatus {...document} />
      </View>
      {showsFile && imageData !== undefined && (
        <CustomTapArea
          label={`${textOf("DOWNLOAD_FILE")}: ${name ?? type}`}
          allowsRapidTaps={false}
          onTap={() => shareDocument(document)}
          style={styles.button}
        >
          <AppIcon name="share" size={20} color="iconSecondary" />
        </CustomTapArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    paddingStart: 16,
    paddingEnd: 4,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, gap: 4, paddingVertical: 12 },
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
