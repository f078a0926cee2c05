// Browsers manage cookies and photos themselves.

export const clearBrowsingData = async () => {};

export const deletePagePhotos = () => {};
