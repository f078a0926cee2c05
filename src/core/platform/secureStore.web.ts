// A browser has no keystore. The preview keeps secrets for as long as its tab is open.

export async function readSecret(key: string): Promise<string | null> {
  return sessionStorage.getItem(key);
}

export async function saveSecret(key: string, value: string): Promise<void> {
  sessionStorage.setItem(key, value);
}

export async function deleteSecret(key: string): Promise<void> {
  sessionStorage.removeItem(key);
}
