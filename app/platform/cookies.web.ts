/** Not needed: browsers send no cookies to other servers. */
export const clearCookies = () => {};
