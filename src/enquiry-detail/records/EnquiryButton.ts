/** By `buttonType`. A code without a row gets no footer. */
export const EnquiryButton = {
  BUYMORECOINS: { label: 'Buy Coins', buttonMessage: true, showNotInterested: false },
  UPGRADE: { label: 'Upgrade', buttonMessage: false, showNotInterested: false },
  PENDING_APPROVAL: { label: 'Contact', buttonMessage: false, showNotInterested: false },
  UPGRADE_TO_REPLY: { label: 'Upgrade', buttonMessage: true, showNotInterested: false },
  PHONE_VERIFY: { label: 'Verify Phone', buttonMessage: false, showNotInterested: false },
  EMAIL_VERIFY: { label: 'Verify Email', buttonMessage: false, showNotInterested: false },
  APPLY: { label: 'Contact', buttonMessage: false, showNotInterested: true },
  CONTACT: { label: 'Contact', buttonMessage: false, showNotInterested: true },
  CITY_MATCH: { label: '', buttonMessage: true, showNotInterested: false },
  GENDER_MATCH: { label: '', buttonMessage: true, showNotInterested: false },
  CATEGORY_MATCH: { label: 'Add Category to the list', buttonMessage: true, showNotInterested: false },
  NOT_ELIGIBLE_FOR_MANUALLY_APPLIED: { label: '', buttonMessage: true, showNotInterested: false },
  NEED_CLOSED: { label: '', buttonMessage: true, showNotInterested: false },
  ID_VERIFY: { label: 'Verify ID', buttonMessage: false, showNotInterested: true },
  SCHEDULE_DEMO: { label: 'Schedule Demo Class', buttonMessage: false, showNotInterested: false },
} as const;

export function hasEnquiryButton(code: string | undefined): code is keyof typeof EnquiryButton {
  return code !== undefined && Object.hasOwn(EnquiryButton, code);
}
