import type { ExclusionKind } from "./exclusionRequests";

const usualKeys = (name: string) => {
  const page = `USER.USER_PAGE.${name}`;
  return {
    title: `${page}.TITLE`,
    text: `${page}.TEXT`,
    password: `${page}.PASSWORD.TITLE`,
    /** Followed by the time at which the exclusion ends. */
    end: `${page}.END`,
    button: `${page}.OK_BUTTON`,
    question: `${page}.MODAL.TITLE`,
    explanation: `${page}.MODAL.DESCRIPTION`,
    yes: `${page}.MODAL.BUTTON.CONFIRM`,
    no: `${page}.MODAL.BUTTON.CANCEL`,
  };
};

const exclusion = usualKeys("SELF_EXCLUSION");

/** Text keys of the pages on which players exclude themselves. */
export const exclusionTexts: Readonly<Record<ExclusionKind, typeof exclusion>> = {
  timeOut: usualKeys("TIME_OUT"),
  bettingBlock: usualKeys("BETTING_BLOCK"),
  selfExclusion: {
    ...exclusion,
    text: "USER.USER_PAGE.SELF_EXCLUSION.POLICY",
    button: "USER.USER_PAGE.SELF_EXCLUSION.BUTTON",
    question: exclusion.title,
    yes: "USER.USER_PAGE.SELF_EXCLUSION.MODAL.YES",
    no: "USER.USER_PAGE.SELF_EXCLUSION.MODAL.NO",
  },
};

/** Text keys of the confirmation before an account is closed. */
export const closureQuestion = {
  question: "USER.SELF_EXCLUSION.CONFIRMATION.TITLE",
  explanation: "USER.SELF_EXCLUSION.CONFIRMATION.MESSAGE",
  yes: "USER.SELF_EXCLUSION.CONFIRMATION.EXCLUDE_ACCOUNT",
};
