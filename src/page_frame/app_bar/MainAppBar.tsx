import { type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { frameValues } from "@/core/brand/frameValues";
import { buildSettings } from "@/core/config/buildSettings";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { LegalBanner } from "@/ui_kit/rows/LegalBanner";
import { AppText } from "@/ui_kit/text/AppText";
import { usePageFrame } from "../PageFrame";
import { usePageSlots } from "../PageSlots";
import { AppBarIconButton } from "./AppBarIconButton";

interface Props {
  readonly title?: string;
  /** A logo, or a header that the page renders itself. Shown before the title. */
  readonly titleControl?: ReactNode;
  /** Replaces the back button, or the menu button of a main tab. */
  readonly leading?: ReactNode;
  readonly backIcon?: IconName;
  /** Called after the back button has closed the page. */
  readonly onBack?: () => void;
  /** Buttons at the end of the bar. */
  readonly actions?: ReactNode;
  /** A row below title and buttons, such as an `AppBarBottomSegmentedControl`. */
  readonly bottom?: ReactNode;
  /** Replaces the site's clock above the title, as during a casino game. */
  readonly clock?: ReactNode;
  /** Prefix of the title's test id, where the title alone isn't unique. */
  readonly testName?: string;
}

/** The top of nearly every page. It keeps clear of the phone's status bar by itself. */
export function MainAppBar(props: Props) {
  const { title, titleControl, leading, backIcon, onBack, actions, bottom, clock, testName } =
    props;
  const { pageBackground: backgroundColor, divider: borderColor } = useAppTheme();
  const { kind } = usePageFrame();
  const { AppBarStrips, MenuButton } = usePageSlots();
  const insets = useContext(SafeAreaInsetsContext);
  // A tab's bar can spare some of its height for the row below it; a page's bar is only as high as its
  // buttons.
  const [height, spare] = kind === "tab" ? [64, 8] : [48, 0];
  return (
    <View
      style={[
        { backgroundColor, borderColor, paddingTop: kind === "sheet" ? 0 : insets?.top },
        bottom === undefined && styles.edge,
      ]}
    >
      {kind !== "sheet" && <InformationBanner />}
      <AppBarStrips clock={clock} />
      <View style={[styles.toolbar, { height: height - (bottom === undefined ? 1 : spare) }]}>
        {leading ??
          (kind === "tab" ? <MenuButton /> : <BackButton icon={backIcon} onBack={onBack} />)}
        <View style={styles.titles}>
          <View style={styles.line} />
          {titleControl}
          {title !== undefined && (
            <AppText
              size="title"
              weight={600}
              role="heading"
              // Keeps a single word on one line: on two, it would be broken at any letter.
              numberOfLines={/[ \u00ad-]/.test(title) ? 2 : 1}
              maxFontSizeMultiplier={1.2}
              style={styles.title}
              testID={`${testName ? `${testName}_` : ""}MainAppBar_Title_${title}`}
            >
              {title}
            </AppText>
          )}
        </View>
        {actions}
      </View>
      {bottom}
      {kind !== "sheet" && <RegulatorBanner />}
    </View>
  );
}

interface BackProps {
  readonly icon?: IconName;
  readonly onBack?: () => void;
}

function BackButton({ icon, onBack }: BackProps) {
  const { kind, close } = usePageFrame();
  const goBack = () => {
    close();
    onBack?.();
  };
  return (
    <AppBarIconButton
      icon={icon ?? (kind === "sheet" ? "close" : "arrowBack")}
      label={translate("APP_BAR.BACK")}
      testID={kind === "sheet" ? "MainAppBar_cancel_v2" : "MainAppBar_iconBack"}
      onTap={goBack}
    />
  );
}

/**
 * A warning of the risks of gambling at the very top of the page, for brands in countries that require
 * it.
 */
const InformationBanner = () =>
  frameValues.informsPlayers && (
    <LegalBanner
      text={translate("TOP.PLAYER_INFORMATION")}
      url={buildSettings.playerInformationUrl}
    />
  );

/** Names the regulator below the app bar, for brands in countries that require it. */
const RegulatorBanner = () =>
  frameValues.showsRegulator && (
    <LegalBanner
      text={translate("APP_BAR_INFO_BANNER.TEXT")}
      url={buildSettings.regulatorRegisterUrl}
      mark={<AppIcon name="shield" size={24} color="iconSecondary" />}
    />
  );

const styles = StyleSheet.create({
  edge: { borderBottomWidth: 1 },
  toolbar: { flexDirection: "row", alignItems: "center" },
  // If a long balance leaves too little room, the last buttons wrap to a second line, which is clipped.
  titles: {
    flex: 1,
    height: "100%",
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    overflow: "hidden",
  },
  line: { height: "100%" },
  // Keeps two lines clear of the bar's edges.
  title: { flex: 1, lineHeight: 20, paddingEnd: 4 },
});
