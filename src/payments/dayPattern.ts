/** How days are shown in this feature's fields, and sent. */
export const DAY_PATTERN = 'DD/MM/YYYY';
