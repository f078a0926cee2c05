import { httpPostJson } from "@/core/http/httpPostJson";
import { firebaseProject } from "./firebaseProject";
import { RemoteValuesClient } from "./RemoteValuesClient";
import { readSecret, saveSecret } from "./secureStore";

const client = new RemoteValuesClient({
  project: firebaseProject,
  secureStore: { readSecret, saveSecret },
  postJson: httpPostJson,
});

/** From the project in the build's settings. */
export const fetchRemoteValues = () => client.fetchValues();
