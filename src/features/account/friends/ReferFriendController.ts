/*
 * Keeps two backend resources, the referral link and the registered friends, and sends the order
 * that creates a code. After `start`, a profile event of the session refreshes both, and a logout
 * clears both. The answer to an order isn't read for the code: `createCode` loads the link again,
 * and `readLink` builds it from the code in that answer.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { partnerUrl } from "@/core/links/partnerUrl";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { listOf, objectsOf } from "@/core/parsing/listOf";
import { lenientList, lenientObject } from "@/core/parsing/readLenient";
import { at, type Infer, integer, list } from "@/core/parsing/schemas";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/**
 * `at` names the key in the backend's answer, so `ClientId` there becomes `clientId` here.
 */
const referral = {
  clientId: at("ClientId", integer()),
  /** Seconds since the epoch. */
  created: at("Created", integer()),
};

/** A friend who has registered with the player's link. */
export type ReferralRecord = Infer<typeof referral>;

/**
 * Lenient, so that one malformed value doesn't cost the player the whole list.
 */
const readAll = lenientList(list(lenientObject(referral)));

const codeRequest = { command: "get_reference_code", rid: "GET_REFERENCE_CODE" };
const bonusesRequest = { command: "get_refer_friend_bonuses", rid: "GET_REFERENCE_BONUSES" };
const createRequest = { command: "create_reference_code", rid: "CREATE_REFERENCE_CODE" };

const keyOf = (name: string) => `USER.USER_PAGE.REFER_A_FRIEND.${name}`;

/** The player's referral link, and who has registered with it. */
export class ReferFriendController extends ChangeNotifier {
  /** `undefined` until the player has created one. */
  readonly link: BackendResource<string | undefined>;
  readonly referrals: BackendResource<readonly ReferralRecord[]>;
  private readonly creation: MoneyRequest;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.link = new BackendResource(backend, codeRequest, readLink, undefined);
    this.referrals = new BackendResource(backend, bonusesRequest, readReferrals, []);
    this.creation = new MoneyRequest(backend, {
      title: keyOf("DOUBT.TITLE"),
      question: keyOf("DOUBT.QUESTION"),
      listName: keyOf("TITLE"),
      openList: () => openPage("ReferFriendPage"),
    });
    this.include(this.link, this.referrals, this.creation);
  }

  get isCreating() {
    return this.creation.isUnderWay;
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: () => {
          this.link.refresh();
          this.referrals.refresh();
        },
        onLogout: () => {
          // Otherwise the next player to log in on this device could see the previous one's link
          // and friends.
          this.link.clear();
          this.referrals.clear();
        },
      }),
    );
  }

  createCode() {
    this.creation.send(createRequest, (outcome) => {
      // Loads whatever the outcome: after an unknown one, the code may exist all the same.
      this.link.load();
      tell(outcome);
    });
  }
}

function readLink({ data }: CustomCorvexAnswer): string | undefined {
  const code = objectsOf(data.details)[0]?.Code;
  // An empty list of details ends here too, since `?.` yields `undefined` for a missing first
  // object.
  if (code === undefined || code === null || code === "") return undefined;
  const host = siteConfig().partner.baseUrl.trim();
  // Encoded so that a code can't break up the query: "A&B" becomes `reference_code=A%26B`. The
  // template also turns a numeric code into text.
  const path = `/#/?action=register&reference_code=${encodeURIComponent(`${code}`)}` as const;
  const link = partnerUrl(path, "www", host.replace(/^www\./i, ""));
  // Throws if the host is missing, so that the player isn't offered a second link for the same code.
  if (!link) throw new Error(`No link for friends leads to "${host}"`);
  return link.href;
}

const readReferrals = ({ data }: CustomCorvexAnswer): readonly ReferralRecord[] =>
  readAll(listOf(data.details), "referrals");

function tell(outcome: OrderOutcome) {
  // An unknown outcome shows nothing here, because neither success nor refusal would be true.
  // Other outcomes that weren't accepted show the backend's answer.
  if (outcome.status === "accepted") {
    showAlert(translate(keyOf("LINK_GENERATED.TITLE")), {
      subtitle: translate(keyOf("LINK_GENERATED.DESCRIPTION")),
      style: "constructive",
    });
  } else if (outcome.status !== "unknown") {
    showRefusal(outcome.answer, keyOf("ERROR.TITLE"));
  }
}
