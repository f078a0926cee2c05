import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, JsonObject } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import type { WalletNetwork } from "@/core/config/sections/walletConnect";
import { siteConfig } from "@/core/config/siteConfig";
import { showFailure, showRefusal } from "@/core/feedback/showRefusal";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import type { PairWithWallet, WalletPairing, WalletSession } from "@/core/platform/cryptoWallet";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../UserSessionController";
import { askWallet, type WalletProblem } from "./askWallet";
import { buildSignInMessage } from "./buildSignInMessage";
import {
  offerRegistration,
  showSignaturePrompt,
  showWalletLink,
  showWalletProblem,
} from "./walletAlerts";
import {
  buildClientNonceRequest,
  buildLoginWithWalletRequest,
  buildRegisterWithWalletRequest,
  type WalletProof,
} from "./walletLoginRequests";
import { walletNetworks } from "./walletNetworks";
import { walletSite } from "./walletSite";

/** In ms, for creating the link that a wallet opens. This doesn't need the player. */
const longestPairing = 30_000;

/** In ms, for the player's answer in the wallet. That's how long the link is valid. */
const longestAnswer = 300_000;

/** Login with a crypto wallet: it signs a nonce from the backend, which proves who owns it. */
export class WalletConnectController extends ChangeNotifier {
  /** While a wallet is being connected. */
  isConnecting = false;
  /** While a login or a registration is under way. */
  isLoading = false;
  /** The backend has the signature, and may open an account for it. */
  private isSent = false;
  private chosen?: WalletNetwork;
  private wallet?: WalletSession;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<
      UserSessionController,
      "expectNewcomer" | "follow" | "loginWithToken"
    >,
    private readonly pair: PairWithWallet,
  ) {
    super();
  }

  start() {
    this.own(
      this.session.follow({
        // The player has logged in some other way, so the connection isn't needed.
        onProfile: () => this.isConnecting && this.stop(),
        // The next player has a wallet of their own.
        onLogout: () => this.disconnect(),
      }),
    );
  }

  /** Empty if no wallet is connected. */
  get currentAddress(): string {
    return this.wallet?.account?.address ?? "";
  }

  /** The connected wallet's network; before that, the one that the player has selected. */
  get selectedChain(): WalletNetwork | undefined {
    const { account } = this.wallet ?? {};
    if (account) return walletNetworks().find(({ chainId }) => chainId === account.chainId);
    return this.chosen ?? walletNetworks()[0];
  }

  selectChain(next: WalletNetwork) {
    this.chosen = next;
    this.notify();
  }

  connect() {
    if (this.isConnecting) return;
    this.session.expectNewcomer();
    this.isConnecting = true;
    this.notify();
    const { projectId, relayUrl, name, description } = this.settings;
    const first = this.selectedChain?.chainId ?? "";
    const others = walletNetworks().map(({ chainId }) => chainId);
    const invitation = this.pair({
      projectId,
      relayUrl,
      app: { name, description, url: walletSite().uri },
      chainIds: [...new Set([first, ...others])],
    });
    this.own(
      askWallet(invitation, longestPairing, {
        onAnswer: (pairing) => this.invite(pairing),
        onProblem: () => this.failToConnect("BROKEN"),
        drop: ({ consent }) => {
          consent.then(
            (wallet) => wallet?.end(),
            () => undefined,
          );
        },
      }),
      "wallet",
    );
  }

  disconnect() {
    this.wallet?.end();
    this.forgetWallet();
  }

  /** Logs in the owner of the connected wallet. */
  requestLoginNonce() {
    if (this.isLoading) return;
    if (!this.currentAddress) return showWalletProblem("WALLET_CONNECT.MODAL.ERROR_CONNECT_WALLET");
    this.setLoading(true);
    this.request(buildClientNonceRequest(this.currentAddress), (outcome) => this.onNonce(outcome));
  }

  /**
   * Opens an account for the connected wallet, with the values of the registration form, and logs the
   * player in.
   */
  startWalletRegistration(values: JsonObject) {
    if (this.isLoading) return;
    if (!this.currentAddress) return showWalletProblem("WALLET_CONNECT.MODAL.ERROR_CONNECT_WALLET");
    this.setLoading(true);
    this.sign(this.settings.defaultNonce, "WALLET_CONNECT.MODAL.ERROR_CONNECT_WALLET", (proof) =>
      this.logIn(buildRegisterWithWalletRequest(proof, values), openRegistrationSuccess),
    );
  }

  /** For the registration form, which must not open a second account in the meantime. */
  isBusy(): boolean {
    return this.isSent;
  }

  /**
   * For the registration form: submitting it without the wallet cancels a connection or login with the
   * wallet that is under way.
   */
  letPass(): boolean {
    this.stop();
    return true;
  }

  private get settings() {
    return siteConfig().features.walletConnect;
  }

  private invite({ link, consent }: WalletPairing) {
    this.own(
      showWalletLink(link, this.settings.walletUrl, () => this.stop()),
      "prompt",
    );
    this.own(
      askWallet(consent, longestAnswer, {
        onAnswer: (wallet) => this.onConnected(wallet),
        onProblem: (problem) => this.failToConnect(problem),
        // The player has cancelled, or logged in some other way.
        drop: (wallet) => wallet.end(),
      }),
      "wallet",
    );
  }

  private onConnected(wallet: WalletSession) {
    this.wallet = wallet;
    this.own(
      wallet.watch(() => {
        if (wallet.account) this.notify();
        else this.forgetWallet();
      }),
      "session",
    );
    this.stop();
  }

  private failToConnect(problem: WalletProblem) {
    this.stop();
    showWalletProblem("WALLET_CONNECT.MODAL.ERROR_CONNECT_WALLET", problem);
  }

  private onNonce(outcome: RequestOutcome) {
    const isAnswered = outcome.status === "answered";
    const nonce = isAnswered && readJsonPath(outcome.answer, ["details", "Nonce"], "text");
    if (nonce) {
      return this.sign(nonce, "WALLET_CONNECT.SIGNATURE.FAILURE", (proof) =>
        this.logIn(buildLoginWithWalletRequest(proof)),
      );
    }
    this.stop();
    if (outcome.status === "refused" && isNobodysWallet(outcome.answer)) offerRegistration();
    else if (isAnswered) showRefusal({ errorText: "" });
    else showFailure(outcome);
  }

  /** Asks the wallet to sign a login. */
  private sign(
    nonce: string,
    failure: "WALLET_CONNECT.SIGNATURE.FAILURE" | "WALLET_CONNECT.MODAL.ERROR_CONNECT_WALLET",
    goOn: (proof: WalletProof) => void,
  ) {
    const { wallet } = this;
    const { account } = wallet ?? {};
    // The wallet may have disconnected during the request.
    if (!wallet || !account) return this.failToSign(failure, "BROKEN");
    const { domain, uri } = walletSite();
    const issuedAt = new Date().toISOString();
    const host = URL.canParse(uri) ? new URL(uri).hostname : domain;
    const message = buildSignInMessage({ ...account, domain: host, uri, issuedAt, nonce });
    const { version } = this.settings;
    const { address, chainId } = account;
    const shown = { version, chainId: Number(chainId), issuedAt, domain, uri, address };
    this.own(showSignaturePrompt(wallet.walletUrl), "prompt");
    this.own(
      askWallet(wallet.sign(message, account), longestAnswer, {
        onAnswer: (signature) => goOn({ ...shown, signature }),
        onProblem: (problem) => this.failToSign(failure, problem),
      }),
      "wallet",
    );
  }

  private failToSign(
    failure: "WALLET_CONNECT.SIGNATURE.FAILURE" | "WALLET_CONNECT.MODAL.ERROR_CONNECT_WALLET",
    problem: WalletProblem,
  ) {
    this.stop();
    showWalletProblem(failure, problem);
  }

  private logIn(request: Command, onLoggedIn?: () => void) {
    this.disposeOwned("prompt");
    // The player may have logged in with their password in the meantime.
    if (currentUserId()) return this.stop();
    this.isSent = true;
    this.notify();
    this.request(request, (outcome) => {
      this.stop();
      if (outcome.status !== "answered") return showFailure(outcome);
      const userId = readJsonPath(outcome.answer, ["details", "UserId"], "number");
      const authToken = readJsonPath(outcome.answer, ["details", "Token"], "text");
      if (!userId || !authToken) return showRefusal({ errorText: "" });
      this.session.loginWithToken({ userId: String(userId), authToken }, onLoggedIn);
    });
  }

  private request(request: Command, onOutcome: (outcome: RequestOutcome) => void) {
    this.own(this.backend.request(request, onOutcome), "request");
  }

  private forgetWallet() {
    this.wallet = undefined;
    this.chosen = undefined;
    this.disposeOwned("session");
    this.stop();
  }

  /** Cancels everything but the connection to the wallet. */
  private stop() {
    this.disposeOwned("wallet", "prompt", "request");
    this.isConnecting = false;
    this.isSent = false;
    this.setLoading(false);
  }

  private setLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    this.notify();
  }
}

const isNobodysWallet = ({ errorCode, errorText }: CustomCorvexAnswer) =>
  errorCode === "-1001" || errorText.includes("ClientNotFound");

/**
 * Opens the welcome page, if the site wants new players to verify, deposit or complete their profile.
 */
function openRegistrationSuccess() {
  const { verify, deposit, profile } = siteConfig().features.reg2DepAlert;
  if (verify || deposit || profile) openPage("RegistrationSuccessScreen");
}
