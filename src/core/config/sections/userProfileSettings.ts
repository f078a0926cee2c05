import { at, each, group, highest, type Kind, list, map, type ValueOf } from "../../parsing/kinds";
import { featureSwitch, switchWith } from "../featureSwitch";
import { limitPeriodOptions } from "../limitPeriods";
import { flag, text } from "../settingKinds";

const offeredPeriods = { options: at("", limitPeriodOptions()) };

const profileField = switchWith({
  editable: flag(),
  fillable: flag(), // may be filled in
  verification: flag(), // needs verification
});

const limitPeriod = switchWith({
  readOnly: flag(),
  maxValue: highest(), // may be entered
});

const limitKind = switchWith({
  onlySportBalance: flag(),
  readOnly: flag(),
  values: each(limitPeriod, "single", "daily", "weekly", "monthly"),
});

const limits = group({
  ...each(
    limitKind,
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

const smsConfirmation = group({
  enabled: flag(),
  values: {
    login: { enabled: flag() },
    passwordChange: { enabled: flag() },
    personalData: { enabled: flag() },
    withdrawal: { enabled: flag() },
    forgotPassword: { enabled: flag() },
    twoFactor: { enabled: flag() },
  },
});

const security = switchWith({
  values: {
    passcode: { enabled: flag() },
    googleAuthentication: { enabled: flag() },
    changePassword: { enabled: flag() },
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

/** Whether anything but the switch itself is on: sites differ in what they call it. */
const anyOther: Kind<boolean> = (found, path) =>
  Object.entries(map()(found, path)).some(([name, value]) => name !== "enabled" && value === true);

/** Each switch shows the account section of its name. */
export const userProfileSettings = group({
  personalInformation: switchWith({ values: personalInformation }),
  sessionDuration: switchWith({ ...offeredPeriods, popUp: featureSwitch() }),
  sessionInfo: featureSwitch(),
  hasSessionTime: at("session_info", anyOther), // the law limits how long a player may stay
  sessionLimits: { autoLogout: flag() },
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
      files: switchWith({ values: list() }), // the kinds of document that may be uploaded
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

export type UserProfileSettings = ValueOf<typeof userProfileSettings>;
export type SessionDurationSettings = UserProfileSettings["sessionDuration"];
export type PersonalInformationSettings = UserProfileSettings["personalInformation"]["values"];
export type ProfileFieldRule = ValueOf<typeof profileField>;
export type LimitsSettings = ValueOf<typeof limits>;
export type LimitKindSettings = ValueOf<typeof limitKind>;
export type LimitPeriodSetting = ValueOf<typeof limitPeriod>;
export type SecuritySettings = ValueOf<typeof security>;
export type SmsConfirmationSettings = ValueOf<typeof smsConfirmation>;
