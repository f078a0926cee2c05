/*
 * Passes messages between the readers of a topic and stores them for those who come later. The
 * mock wallet calls the relay directly, while apps reach it through a web socket, whose requests
 * are translated into the same calls. A reader's function doubles as its identity: it marks the
 * sender of a message, who doesn't get it back. The relay never looks into the texts.
 */
import type { Json, JsonObject } from "../../../../src/core/backend/protocol";
import type { AuxiliaryConnection } from "../../../AuxiliaryEndpoint";
import type { World } from "../../../World";

type Reader = (message: string) => void;

interface Topic {
  readonly readers: Set<Reader>;
  readonly messages: { readonly text: string; readonly from: Reader }[];
}

/** A message broker between apps and wallets. Messages are encrypted, and topics are secret. */
export class WalletRelay {
  private readonly topics = new Map<string, Topic>();

  /** Late subscribers get all earlier messages, too. */
  subscribe(name: string, reader: Reader) {
    const { readers, messages } = this.topicOf(name);
    // Without this, subscribing twice would deliver all earlier messages a second time.
    if (readers.has(reader)) return;
    readers.add(reader);
    for (const { text, from } of messages) if (from !== reader) reader(text);
  }

  unsubscribe(name: string, reader: Reader) {
    // Stored messages stay, so subscribing again replays them from the start.
    this.topics.get(name)?.readers.delete(reader);
  }

  publish(name: string, text: string, from: Reader) {
    const { readers, messages } = this.topicOf(name);
    // Stored even if nobody listens yet, since app and wallet join a topic at different times.
    messages.push({ text, from });
    for (const reader of readers) if (reader !== from) reader(text);
  }

  /**
   * Creates the topic on first use, so it doesn't matter whether a publisher or a subscriber comes
   * first.
   */
  private topicOf(name: string): Topic {
    const topic = this.topics.get(name) ?? { readers: new Set(), messages: [] };
    this.topics.set(name, topic);
    return topic;
  }
}

/** Opens the relay to apps, over a web socket with WalletConnect's protocol. */
export function openRelay(world: World, relay: WalletRelay) {
  const readers = new WeakMap<AuxiliaryConnection, Map<string, Reader>>();
  let ids = 0;

  /** One reader per connection and topic, so that `unsubscribe` finds it. */
  function readerOf(connection: AuxiliaryConnection, topic: string): Reader {
    const known = readers.get(connection) ?? new Map<string, Reader>();
    readers.set(connection, known);
    const reader =
      known.get(topic) ??
      ((message) => {
        const data = { topic, message, publishedAt: Date.now(), tag: 0 };
        // `id` is the subscription's id. It equals the topic, just as `irn_subscribe` returns it.
        const params = { id: topic, data };
        connection.tell({ id: ++ids, jsonrpc: "2.0", method: "irn_subscription", params });
      });
    known.set(topic, reader);
    return reader;
  }

  function carryOut(
    method: Json | undefined,
    params: JsonObject,
    connection: AuxiliaryConnection,
  ): Json {
    // Brings one topic and a list into the same form: "a" becomes ["a"], and ["a", "b"] stays as
    // it is.
    const topics = [params.topics ?? params.topic ?? params.pairingTopic ?? ""].flat().map(String);
    const [topic = ""] = topics;
    // Also names the sender when publishing, so that a connection subscribed to the topic doesn't
    // hear itself.
    const reader = readerOf(connection, topic);
    switch (method) {
      case "irn_subscribe":
      case "irn_batchSubscribe":
        for (const one of topics) relay.subscribe(one, readerOf(connection, one));
        return method === "irn_subscribe" ? topic : topics;
      case "irn_unsubscribe":
        relay.unsubscribe(topic, reader);
        return true;
      case "irn_publish":
        relay.publish(topic, String(params.message), reader);
        return true;
      case "wc_proposeSession":
        // The proposal's answer arrives under the same topic.
        relay.subscribe(topic, reader);
        relay.publish(topic, String(params.sessionProposal), reader);
        return true;
      case "irn_batchFetchMessages":
        // Nothing is left to fetch, because `subscribe` has delivered the earlier messages
        // already.
        return { messages: [], hasMore: false };
      // Other methods have no effect here, but get an answer, so that the app doesn't wait for
      // one.
      default:
        return true;
    }
  }

  world.socket("/wallet-relay", ({ id, method, params }, connection) => {
    // Messages without a method are acknowledgements.
    if (method === undefined) return undefined;
    return {
      id: id ?? 0,
      jsonrpc: "2.0",
      result: carryOut(method, params as JsonObject, connection),
    };
  });
}
