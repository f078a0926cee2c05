/*
 * Reads which account sections a player gets and the rules inside them: profile fields, limits,
 * confirmations and periods to choose from. Small schemas are built first and nested into
 * `userProfileSettings`, from which the types at the end are inferred. Parsing keeps each level's
 * `enabled` as it is and doesn't combine it with the levels above, so callers must check the
 * section as well as the entry.
 */
import {
  at,
  each,
  highest,
  type Infer,
  jsonObject,
  list,
  object,
  type Schema,
} from "../../parsing/schemas";
import { featureSwitch, switchWith } from "../featureSwitch";
import { limitPeriodOptions } from "../limitPeriods";
import { boolean, text } from "../settingSchemas";

/**
 * Reads the periods from the section's own object, beside its `enabled`: `{ enabled: true, values:
 * { days: [1, 7] } }` gives `options.periods` with 1 day and 7 days.
 */
const offeredPeriods = { options: at("", limitPeriodOptions()) };

/**
 * `switchWith` adds `enabled`, the one setting here that a remote flag can veto. The others keep
 * their values then, so a field that is off can still be `editable`.
 */
const profileField = switchWith({
  editable: boolean(),
  fillable: boolean(), // players may fill it in while it's empty
  verification: boolean(), // players can verify their e-mail address or phone number with a code
});

const limitPeriod = switchWith({
  readOnly: boolean(),
  maxValue: highest(), // the highest limit that players may enter
});

/**
 * `readOnly` exists for the whole kind of limit and again for each period. Neither is copied to
 * the other, so both have to be looked at.
 */
const limitSchema = switchWith({
  onlySportBalance: boolean(),
  readOnly: boolean(),
  values: each(limitPeriod, "single", "daily", "weekly", "monthly"),
});

/**
 * `singlePeriodSelection` lies among the kinds of limit but is a plain boolean, so code that loops
 * over the keys must skip it.
 */
const limits = object({
  ...each(
    limitSchema,
    "deposit",
    "dud",
    "withdrawal",
    "balance",
    "session",
    "history",
    "loss",
    "net",
  ),
  singlePeriodSelection: featureSwitch(),
});

/**
 * Plain booleans throughout: unlike the sections made with `switchWith`, no remote flag can turn
 * these confirmations off.
 */
const smsConfirmation = object({
  enabled: boolean(),
  values: {
    login: { enabled: boolean() },
    passwordChange: { enabled: boolean() },
    personalData: { enabled: boolean() },
    withdrawal: { enabled: boolean() },
    forgotPassword: { enabled: boolean() },
    twoFactor: { enabled: boolean() },
  },
});

const security = switchWith({
  values: {
    passcode: { enabled: boolean() },
    googleAuthentication: { enabled: boolean() },
    changePassword: { enabled: boolean() },
    smsConfirmation,
  },
});

const personalInformation = each(
  profileField,
  "id",
  "username",
  "firstName",
  "lastName",
  "email",
  "gender",
  "birthDate",
  "country",
  "city",
  "address",
  "phone",
  "passportNumber",
  "snn",
  "cnp",
  "pesel",
  "iban",
  "citizenship",
  "zipCode",
  "personStatus",
  "telegramId",
  "middleName",
  "birthCity",
  "province",
);

/** Whether any setting but `enabled` is true: sites have different names for the same one. */
const anyOther: Schema<boolean> = (raw, path) =>
  Object.entries(jsonObject()(raw, path)).some(
    ([name, value]) => name !== "enabled" && value === true,
  );

/** Each switch shows the account section of its name. */
export const userProfileSettings = object({
  personalInformation: switchWith({ values: personalInformation }),
  sessionDuration: switchWith({ ...offeredPeriods, popUp: featureSwitch() }),
  sessionInfo: featureSwitch(),
  hasSessionTime: at("session_info", anyOther), // logs players out when their session time is used up
  sessionLimits: { autoLogout: boolean() },
  saferGambling: featureSwitch(),
  selfExclusion: switchWith(offeredPeriods),
  bettingBlock: switchWith(offeredPeriods),
  timeOut: switchWith(offeredPeriods),
  realityCheck: switchWith(offeredPeriods),
  referAFriend: featureSwitch(),
  limits: switchWith({ values: limits }),
  notificationsSettings: featureSwitch(),
  gamsTop: featureSwitch(),
  documents: switchWith({
    values: {
      sumsub: featureSwitch(),
      signicat: featureSwitch(),
      dia: switchWith({
        values: { questionnaire: featureSwitch(), additionalVerification: featureSwitch() },
      }),
      idnow: featureSwitch(),
      files: switchWith({ values: list() }), // types of document that verify an identity
    },
    tabs: {
      downloadedDocuments: featureSwitch(true),
      documentsToUploadInfo: featureSwitch(),
    },
  }),
  security,
  natureWork: featureSwitch(),
  availabilityPeriod: featureSwitch(),
  winLoss: switchWith(offeredPeriods),
  accountClosure: switchWith({ reasons: list(text()) }), // text keys; empty: the usual reasons
});

export type UserProfileSettings = Infer<typeof userProfileSettings>;
export type SessionDurationSettings = UserProfileSettings["sessionDuration"];
/**
 * Just the fields: the section's own `enabled` lies one level up and is not part of this type.
 */
export type PersonalInformationSettings = UserProfileSettings["personalInformation"]["values"];
export type ProfileFieldRule = Infer<typeof profileField>;
export type LimitsSettings = Infer<typeof limits>;
export type LimitKindSettings = Infer<typeof limitSchema>;
export type LimitPeriodSetting = Infer<typeof limitPeriod>;
export type SecuritySettings = Infer<typeof security>;
export type SmsConfirmationSettings = Infer<typeof smsConfirmation>;
