import { deleteItemAsync, getItemAsync, setItemAsync } from "expo-secure-store";

// The phone's keystore: the only place for secrets.

export const readSecret = (key: string): Promise<string | null> => getItemAsync(key);

export const saveSecret = (key: string, value: string): Promise<void> => setItemAsync(key, value);

export const deleteSecret = (key: string): Promise<void> => deleteItemAsync(key);
