/**
 * Provides the occupations to choose from, each as a text key to show and a value to exchange with
 * the backend. The list is built once, when the module loads, in the order of `names`.
 */
export interface OccupationOption {
  /** A text key. */
  readonly label: string;
  /** The backend's value, the same in every language. */
  readonly value: string;
}

/**
 * The keys become the ends of text keys, and the values are what gets saved. The two vary
 * independently: `NURSES` goes with "Nurse". After a change to a value, occupations saved under
 * the old one no longer match an option.
 */
const names = {
  ADMINISTRATIVE: "Administrative/Executive",
  AGRICULTURAL: "Agricultural",
  ARMED_FORCES: "Armed forces",
  ART_WORKER: "Art worker",
  BANKING_INDUSTRY: "Banking industry",
  BARBER: "Barber",
  BUTCHER: "Butcher",
  CLERICAL: "Clerical",
  COACH: "Coach",
  CONSTRUCTION: "Construction",
  COOK: "Cook",
  DOCTOR: "Doctor",
  DENTIST: "Dentist",
  ECONOMIST: "Economist",
  TEACHER: "Teacher",
  ENGINEER: "Engineer",
  FINANCIAL_SERVICES: "Financial Services",
  GAMBLING_INDUSTRY: "Gambling industry",
  IT_TECHNOLOGY: "IT technology",
  LEVAL_SERVICES: "Legal Services",
  MINING: "Mining",
  POLICE: "Police",
  NURSES: "Nurse",
  POLITICAN: "Politician",
  PROFESSIONAL_ADMINISTRATIVE: "Professional/Senior administrative",
  PUBLIC_SERVICES: "Public Services",
  RETIRED: "Retired",
  SELF_EMPLOYED: "Self-employed",
  SELF_EMPLOYED_PROFESSIONAL: "Self-employed professional",
  SHIPPING_SERVICES: "Shipping Services",
  SKILLED_MANUAL: "Skilled Manual",
  STUDENT: "Student",
  TRANSPORT_SERVICES: "Transport Services",
  UNEMPLOYED: "Unemployed",
  UNSKILLED_MANUAL: "Unskilled manual",
  VETERENARIAN: "Veterinarian",
};

/**
 * `ART_WORKER` becomes the label "REGISTRATION.OCCUPATION_MODEL.ART_WORKER" with the value "Art
 * worker".
 */
export const occupations: readonly OccupationOption[] = Object.entries(names).map(
  ([name, value]) => ({ label: `REGISTRATION.OCCUPATION_MODEL.${name}`, value }),
);
