import type { Point } from '@/widgets/partnership/explainerParts';

const DEMOS: Point = {
  heading: 'Conduct Free Demo Classes with Students',
  text: 'Students book demo classes based on your available timings. You can also respond to Student enquiries and schedule demo classes.',
};
const PAYMENT: Point = {
  heading: 'Student pays to start regular classes',
  text: 'Collect payment via Brivolo. The paymnet made by the Student is kept safe with Brivolo in an Escrow account.',
};
const CLASSES: Point = {
  heading: 'Start your Classes with the student - either 1-on-1 or in a batch',
  text: 'Use Brivolo Calendar to Schedule classes and then conduct your classes via the Brivolo LIVE platform. You can also bring your own Students to teach.',
};
const PAYOUTS: Point = {
  heading: 'Receive weekly payments for Classes completed',
  text: 'As you complete classes via Brivolo LIVE, attendance is auto marked. Receive payment for number of classes your complete every week.',
};

export const APPLICANT_POINTS: Point[] = [
  {
    heading: 'Apply to be a Brivolo Partner',
    text: 'As a Brivolo Partner, you teach Students 1-on-1 from the comfort of your home with an internet connection and a laptop or a computer. You can set your own timing and your own price. You also get Training and Marketing support to find new Students.',
  },
  DEMOS,
  PAYMENT,
  CLASSES,
  { ...PAYOUTS, text: `${PAYOUTS.text}    .` },
];

export const TRAINEE_POINTS: Point[] = [
  DEMOS,
  { ...PAYMENT, text: `${PAYMENT.text} You earn Brivolo Coins as Bonus for every Student payment.` },
  CLASSES,
  { ...PAYOUTS, text: `${PAYOUTS.text} .` },
];

export const partnerRules = (feePercent: number): Point[] => [
  {
    heading: 'All communication with Enquiries and Students must happen via Brivolo',
    text: 'You are given a virtual number to call the Students. Similarly Students call you via virtual number. You can also chat with Students via Brivolo websites as well as the app. Sharing direct phone number or email is a violation of Terms Of Use and results in your account getting suspended.',
  },
  {
    heading: 'All Student Payments must be requested via Brivolo',
    text: `Any direct payments taken from the Student is a violation of Terms of Use and results in your account getting permanently closed. Brivolo charges a ${feePercent}% Transaction Fee for every payment, but you earn Brivolo Coin for every rupee of Transaction Fee charged. Brivolo Coins help you get new Students faster.`,
  },
  {
    heading: 'All Classes must be conducted via Brivolo',
    text: 'Only classes conducted via Brivolo are considered as valid when sending weekly payments to your bank account.',
  },
];

export const PARTNER_BENEFITS: Point[] = [
  {
    heading: 'Coins are deducted only when a Connection is made',
    text: 'You can respond to enquiries for free, but the coins are only deducted once your message is read, your call is connected or when a Demo Class is scheduled.',
  },
  {
    heading: 'Earn FREE Coins, every time a Student makes a payment',
    text: 'You earn bonus Brivolo coins for every rupee of Transaction Fee charged by Brivolo.',
  },
  {
    heading: "Coins don't expire",
    text: 'Your Coins balance never expires as long as you are active on the Brivolo platform.',
  },
];
