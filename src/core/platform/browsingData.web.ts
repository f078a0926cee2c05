// A browser keeps its cookies and photos by itself.

export const clearBrowsingData = async () => {};

export const deletePagePhotos = () => {};
