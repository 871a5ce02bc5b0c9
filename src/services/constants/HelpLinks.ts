import { settings } from '../settings';

// Public pages: open them with `openDirectLink`, which sends no login token.
export const WEBINAR_HELP_LINK = settings.WEBINAR_HELP_LINK;
export const FIRST_ONLINE_CLASS = settings.FIRST_ONLINE_CLASS;
export const REQUEST_FEE_CLASS = settings.REQUEST_FEE_CLASS;
export const UPLOAD_NOTES_STUDENTS = settings.UPLOAD_NOTES_STUDENTS;
export const GUIDE_BRIVOLO_LIVE = settings.GUIDE_BRIVOLO_LIVE;
export const VIRTUAL_CALL_ARTICLE = settings.VIRTUAL_CALL_ARTICLE;
export const GROUP_DEMO_ARTICLE = settings.GROUP_DEMO_ARTICLE;
export const RESCHEDULE_DEMO_ARTICLE = settings.RESCHEDULE_DEMO_ARTICLE;
export const LIVE_QUESTIONS_BOOKING_PAGE = settings.LIVE_QUESTIONS_BOOKING_PAGE;
export const HOW_SECURE_PAY_WORKS = settings.HOW_SECURE_PAY_WORKS;
export const TUTORS_PER_ENQUIRY = settings.TUTORS_PER_ENQUIRY;
export const FAQ_ASSURED_COINS = settings.FAQ_ASSURED_COINS;
export const BRIVOLO_ASSURED_GUIDELINES = settings.BRIVOLO_ASSURED_GUIDELINES;
export const CUSTOMER_SUPPORT = settings.CUSTOMER_SUPPORT;
export const FEE_DEDUCTIONS_ARTICLE = settings.FEE_DEDUCTIONS_ARTICLE;
export const GST_TCS_ARTICLE = settings.GST_TCS_ARTICLE;
export const PAYOUT_ARTICLE = settings.PAYOUT_ARTICLE;
export const PAYMENT_FRAUD_ARTICLE = settings.PAYMENT_FRAUD_ARTICLE;
export const COMPLETE_PROFILE_ARTICLE = settings.COMPLETE_PROFILE_ARTICLE;
export const COIN_POLICY_ARTICLE = settings.COIN_POLICY_ARTICLE;
export const PAID_CLASS_POLICY_ARTICLE = settings.PAID_CLASS_POLICY_ARTICLE;
export const IGNORE_CHARGE_ARTICLE = settings.IGNORE_CHARGE_ARTICLE;
export const PARTNERSHIP_TERMS = settings.PARTNERSHIP_TERMS;
