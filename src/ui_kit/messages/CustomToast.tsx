/*
 * Draws the card of a toast: an icon on a tinted square, beside an optional heading and the
 * message. The type picks the icon, the colours and the default heading from one table; a title
 * from the caller replaces only the heading's words. There is no timer here, so how long the toast
 * stays is up to its owner.
 */
import { StyleSheet, View } from "react-native";
import type { ToastType } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useFloatingShadow } from "../frames/useFloatingShadow";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";

interface Look {
  /** Text key of the default title. */
  readonly title?: string;
  readonly titleColor: ColorRole;
  readonly icon: IconName;
  readonly iconColor: ColorRole;
  readonly fill: ColorRole;
}

/**
 * Shared by `informing` and `push`, which differ only in that a push has no default title.
 */
const informing = {
  titleColor: "textPrimary",
  icon: "info",
  iconColor: "toastInformingIcon",
  fill: "toastInformingFill",
} as const;

/**
 * Holds text keys and colour roles, since it's built once, when the module loads. Texts and
 * colours are looked up at each render.
 */
const looks: Readonly<Record<ToastType, Look>> = {
  success: {
    title: "CUSTOM_TOAST.SUCCESS.TITLE",
    titleColor: "successText",
    icon: "check",
    iconColor: "toastSuccessIcon",
    fill: "toastSuccessFill",
  },
  error: {
    title: "CUSTOM_TOAST.ERROR.TITLE",
    titleColor: "errorText",
    icon: "warning",
    iconColor: "toastErrorIcon",
    fill: "toastErrorFill",
  },
  informing: { title: "CUSTOM_TOAST.INFORMING.TITLE", ...informing },
  warning: {
    title: "CUSTOM_TOAST.WARNING.TITLE",
    titleColor: "warning",
    icon: "warning",
    iconColor: "toastWarningIcon",
    fill: "toastWarningFill",
  },
  push: informing,
};

interface Props {
  readonly message: string;
  readonly type?: ToastType;
  /** The type's default title if left out. */
  readonly title?: string;
}

/** The card of a toast. */
export function CustomToast({ message, type = "informing", title }: Props) {
  const colors = useAppTheme();
  const shadow = useFloatingShadow();
  const look = looks[type];
  // An empty `title` passes the `??` and hides the heading, while `undefined` brings the default.
  // A push without a title has neither, and shows only its message.
  const heading = title ?? (look.title && translate(look.title));
  return (
    <View style={[styles.card, shadow, { backgroundColor: colors.toastFill }]}>
      <View style={[styles.badge, { backgroundColor: colors[look.fill] }]}>
        <AppIcon name={look.icon} size={20} color={look.iconColor} />
      </View>
      <View style={styles.texts}>
        {Boolean(heading) && (
          <AppText size="title" weight={600} color={look.titleColor}>
            {heading}
          </AppText>
        )}
        <AppText size="small" color="textSecondary" testID={`CustomToast_${message}`}>
          {message}
        </AppText>
      </View>
    </View>
  );
}

/**
 * The texts are at least as high as the badge, 40, so a single line is centred beside the icon.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", gap: 12, padding: 16, borderRadius: 16 },
  badge: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
  },
  texts: { flex: 1, minHeight: 40, justifyContent: "center" },
});
