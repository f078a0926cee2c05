// A browser keeps its cookies and photos by itself.

export const forgetSites = async () => {};

export const deletePagePhotos = () => {};
