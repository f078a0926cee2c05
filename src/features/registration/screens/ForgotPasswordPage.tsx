/*
 * Lets a player choose between a reset by SMS and one by email, and shows the form of the chosen
 * way. The site's settings decide which ways there are, and the contact handed to the page decides
 * which of them is selected at first. Lookup tables keyed by the way supply the contact check, the
 * title of the segment and the form. Without any way, the page only points to the help page.
 */
import { useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { siteConfig } from "@/core/config/siteConfig";
import { isEmailAddress } from "@/core/forms/isEmailAddress";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { PromptLine } from "@/features/auth/components/PromptLine";
import { TextLink } from "@/features/auth/components/TextLink";
import { FormPage } from "@/page_frame/FormPage";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { ResetPasswordViaEmail } from "../components/recovery/ResetPasswordViaEmail";
import { ResetPasswordViaSms } from "../components/recovery/ResetPasswordViaSms";

const forms = { sms: ResetPasswordViaSms, email: ResetPasswordViaEmail };

type Way = keyof typeof forms;

/**
 * Tells whether a contact suits a way: "+4915112345" starts on SMS, while the same number without
 * its plus sign doesn't count for SMS.
 */
const isFor: Readonly<Record<Way, (contact: string) => boolean>> = {
  sms: (contact) => contact.startsWith("+"),
  email: isEmailAddress,
};

const titles: Readonly<Record<Way, string>> = {
  sms: "FORGOT_PASSWORD.SECTION_TITLE_SMS",
  email: "FORGOT_PASSWORD.SECTION_TITLE_EMAIL",
};

/** Resets a forgotten password, by the ways that the site supports. */
export function ForgotPasswordPage({ arguments: typed }: PageProps<"ForgotPasswordPage">) {
  const { contact = "" } = typed ?? {};
  const { resetPassword } = siteConfig().features;
  // Computed once, so the choice stays the same while the page is open. SMS stands first, which
  // makes it the fallback below.
  const [ways] = useState(() => (["sms", "email"] as const).filter((way) => resetPassword[way]));
  // A contact that suits no way on offer, such as an empty one, gets the first way. With SMS alone
  // on offer, an email address starts there too.
  const [way, setWay] = useState(() => ways.find((way) => isFor[way](contact)) ?? ways[0]);
  const title = translate("FORGOT_PASSWORD.TITLE");
  // Comes after the hooks, which have to run on each render. From here on, `way` is certain to be
  // a key of `forms`.
  if (!way) {
    return (
      <FormPage title={title}>
        <EmptyStateView
          drawing="envelope"
          title={translate("FORGOT_PASSWORD.NO_WAY.TITLE")}
          text={translate("FORGOT_PASSWORD.NO_WAY.TEXT")}
          action={{ text: translate("FORGOT_PASSWORD.TEXT_SUPPORT"), onTap: askForHelp }}
        />
      </FormPage>
    );
  }
  // The capital letter matters: JSX takes a lowercase tag for a built-in element. A change of way
  // swaps the component, so React drops the old form's own state.
  const Form = forms[way];
  const change = (next: Way) => {
    // The field with the focus goes away together with its form.
    Keyboard.dismiss();
    setWay(next);
  };
  return (
    <FormPage
      title={title}
      footer={
        <PromptLine text={translate("FORGOT_PASSWORD.TEXT_CONTACT")} style={styles.help}>
          <TextLink
            text={translate("FORGOT_PASSWORD.TEXT_SUPPORT")}
            weight={600}
            onTap={askForHelp}
          />
        </PromptLine>
      }
    >
      {ways.length > 1 && (
        <View style={styles.ways}>
          <SegmentedControl
            segments={ways.map((value) => ({ value, label: translate(titles[value]) }))}
            selected={way}
            onChanged={change}
          />
        </View>
      )}
      <Form contact={contact} />
    </FormPage>
  );
}

function askForHelp() {
  logAnalyticsEvent("restore_support_click");
  openHelpPage();
}

const styles = StyleSheet.create({ ways: { marginBottom: 20 }, help: { marginTop: 24 } });
