const WEBSITE = /^https:\/\/[\w-]+(\.[\w-]+)+([\w.,@?^=%&:/~+#-]*[\w@?^=%&/~+#-])?\.com$/;

export const isWebsiteAcceptable = (typed: string) => typed === '' || WEBSITE.test(typed);
