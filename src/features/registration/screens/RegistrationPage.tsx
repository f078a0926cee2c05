/*
 * Leads a player through the steps of the registration form. The controller owns the form, the
 * index of the step and the field that needs attention; the page loads the form on mount, draws
 * the current step and gives the form up on unmount. Going back has one path, shared by the page
 * frame and the back button: first to the previous step, then out of the page. Leaving may need a
 * confirmation, depending on the form.
 */
import { useEffect } from "react";
import { Animated, Keyboard, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { openLoginPage } from "@/core/navigation/loginPages";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { LoginLogo } from "@/features/auth/components/LoginLogo";
import { PromptLine } from "@/features/auth/components/PromptLine";
import { SaferGamblingNotice } from "@/features/auth/components/SaferGamblingNotice";
import { TextLink } from "@/features/auth/components/TextLink";
import { useOnLoggedIn } from "@/features/auth/components/useOnLoggedIn";
import { useBannersWait } from "@/features/content/components/useBannersWait";
import { FormPage } from "@/page_frame/FormPage";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { trackRegistrationBack } from "../account/registrationEvents";
import { focusField } from "../components/fields/fieldFocus";
import { RegistrationStep } from "../components/RegistrationStep";
import { StepButton } from "../components/StepButton";
import { WalletRegistration } from "../components/web/WalletRegistration";
import { RegistrationController } from "../page/RegistrationController";
import { useBackButton } from "../page/useBackButton";
import { useStepEntrance } from "./useStepEntrance";

/** The registration, with one step of the brand's form at a time. */
export function RegistrationPage({ arguments: given, close }: PageProps<"RegistrationPage">) {
  const { prefilled } = given;
  const registration = useController(RegistrationController);
  const form = useController(RegistrationController, ({ form }) => form);
  const current = useController(RegistrationController, ({ stepIndex }) => stepIndex);
  const wanted = useController(RegistrationController, ({ wanted }) => wanted);
  // Undefined until the form is there, and also for a form without steps, which gets the empty
  // state below.
  const step = form?.steps[current];
  const entrance = useStepEntrance(current);
  // While this is true, the step and the footer stay hidden, so that banners arriving above don't
  // push them away. The tests hold the wait to 0.3 s.
  const isWaiting = useBannersWait("registration");

  // A new `prefilled` object also runs the cleanup and starts the form again, even if its content
  // is equal. Callers have to pass the same object for as long as the page is open.
  useEffect(() => {
    registration.initForm(prefilled);
    return () => registration.leaveForm();
  }, [registration, prefilled]);

  // Depends on the object and not on the field's name, so a new request for the same field moves
  // the focus there again.
  useEffect(() => {
    if (wanted) focusField(wanted.field);
  }, [wanted]);

  // Closes the page on login: a player whose registration got no answer may log in to see whether they
  // have an account.
  useOnLoggedIn(close);

  const goBack = () => {
    Keyboard.dismiss();
    // The controller returns false when there is no earlier step to go to; only then is the page
    // left.
    if (!registration.goBack()) leave(close);
  };
  // With an exit dialog, `go` runs only after the player's confirmation. Both closing the page and
  // changing to the login pass through here.
  const leave = (go: () => void) => (form?.showExitDialog ? askToLeave(go) : go());
  // The flag is true only where going back simply closes the page: on step 0 of a form without an
  // exit dialog. On step 1, or with the dialog, `goBack` has to step back or ask first.
  useBackButton(goBack, current === 0 && !form?.showExitDialog);

  // The frame gets `goBack` as its `close`, so whatever closes the page through the frame goes
  // back one step at a time too. Until the form is there, neither a step nor the empty state is
  // shown.
  return (
    <PageFrameProvider value={{ kind: "page", close: goBack }}>
      <FormPage
        title={translate("REGISTRATION.TITLE")}
        onBack={trackRegistrationBack}
        steps={form && { count: form.steps.length, current }}
        actions={
          step && (
            <PageFooter>
              <StepButton step={step} />
            </PageFooter>
          )
        }
        footer={
          !isWaiting && (
            <View>
              <PromptLine text={translate("REGISTRATION.ALREADY_HAVE_ACCOUNT.TEXT")}>
                <TextLink
                  text={translate("REGISTRATION.LOGIN.TEXT")}
                  weight={600}
                  onTap={() => leave(logIn)}
                />
              </PromptLine>
              <WalletRegistration />
              {step?.showBottomBanners && <SaferGamblingNotice page="REGISTRATION" />}
            </View>
          )
        }
      >
        {form && step && (
          <>
            <LoginLogo />
            {!isWaiting && (
              <Animated.View style={entrance}>
                <RegistrationStep form={form} step={step} />
              </Animated.View>
            )}
          </>
        )}
        {form && !step && (
          <EmptyStateView
            drawing="person"
            title={translate("REGISTRATION.NO_FORM.TITLE")}
            text={translate("REGISTRATION.NO_FORM.TEXT")}
          />
        )}
      </FormPage>
    </PageFrameProvider>
  );
}

/**
 * The registration closes first, so that it doesn't remain beneath the login page.
 */
function logIn() {
  closePage("RegistrationPage");
  openLoginPage();
}

/**
 * Only the confirming action calls `leave`. The cancel action has no handler, so the form stays as
 * it was.
 */
const askToLeave = (leave: () => void) =>
  showAlert(translate("REGISTRATION.STOP_PROCESS.ALERT.TITLE"), {
    style: "destructive",
    subtitle: translate("REGISTRATION.STOP_PROCESS.ALERT.SUBTITLE"),
    primaryAction: {
      label: translate("REGISTRATION.STOP_PROCESS.ALERT.YES"),
      style: "destructive",
      onPressed: leave,
    },
    lastAction: { label: translate("REGISTRATION.STOP_PROCESS.ALERT.CANCEL"), style: "cancel" },
  });
