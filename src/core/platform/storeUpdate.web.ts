/** The preview in the browser comes from no store. */
export const hasStoreUpdate = async (): Promise<boolean> => false;

export const startStoreUpdate = async (): Promise<boolean> => false;
