import type { Benefit } from '../routes';

const STORAGE_GB = { Starter: 10, Pro: 20, Business: 30 };

const storageLine = (tier: keyof typeof STORAGE_GB) =>
  `Get ${STORAGE_GB[tier]}GB of Storage for your Class Recordings`;

/** The lines of a tier's card. A move to a higher tier has no count of coins. */
export function tierSummary(tier: string, coins: number | undefined, isMonthly: boolean): string[] {
  const count = coins === undefined ? '' : `${coins} `;
  const monthlyCoins = `${count}Brivolo Coins per month to contact Enquiries`;
  const coinLine = isMonthly ? `Get ${monthlyCoins}` : `Get ${count}coins to respond to Enquiries`;
  const classic = ['Get coins to respond to Enquiries', 'Faster Enquiry Alerts via Email and SMS'];
  const visibility = ['Get Higher Vel Score for ranking', 'Get Suggested to Students'];
  const support = [
    'Dedicated Account Manager to help you succeed',
    'Dedicated Virtual Number for Students to call you',
    'Schedule Master Classes to promote yourself',
  ];
  const summaries: Record<string, string[]> = {
    SILVER: [...classic, 'Get Direct Calls & Messages from Students *'],
    GOLD: [
      ...classic,
      'Get Direct Calls & Messages from Students *',
      ...visibility,
      'Get Additional Details for each enquiry',
    ],
    PLATINUM: [
      ...classic,
      'Free Direct Calls & Messages from Students',
      ...visibility,
      'Choice to Display your own phone number',
      'Show free Ads of your profile on Brivolo',
      'Download your contacted enquiries',
      'Get Additional Details for each enquiry',
    ],
    STARTER: [
      coinLine,
      'Faster Enquiry Alerts via Email and App Notifications',
      'Get Direct Messages and Demo Requests from Students',
      storageLine('Starter'),
    ],
    PRO: [
      coinLine,
      'Priority Enquiry Alerts via Email and App Notifications',
      'Get Direct Messages and Demo Requests from Students',
      ...support,
      'Get 11% Extra Bonus Coins',
      'Get 100% refund of Extra Coins charged for Demos',
      'Get additional controls on who can Book a Demo with you',
      'Get Additional Details for each enquiry',
      storageLine('Pro'),
      'Get 10% Ranking Boost',
    ],
    BUSINESS: [
      ...(isMonthly ? [monthlyCoins] : []),
      'Priority Enquiry Alerts via Email and App Notification',
      ...support,
      'Get 22% Extra Bonus Coins',
      'Get 100% refund of Extra Coins Charged for Demos',
      'Get additional controls on who can Book a Demo with you',
      'Ad credits to promote your Profile',
      'Get Additional Details for each enquiry',
      storageLine('Business'),
      'Get 20% Ranking Boost',
    ],
  };
  return summaries[tier] ?? [];
}

const benefit = (heading: string, description: string): Benefit => ({ heading, description });

/** The membership page tells of these too. */
export const CLASSIC_BENEFITS = {
  coins: benefit(
    'Get coins to respond to Enquiries',
    'Brivolo Coins can be used to respond to enquiries from Students, thus creating a channel of communication with them, which helps you get hired and grow your business. Whenever the Coins are exhausted, you can buy more coins by making extra payment. Please ensure you use the coins within the validity period of the membership plan.',
  ),
  alerts: benefit(
    'Get Faster Enquiry Alerts via Email and SMS',
    'Get Faster Enquiry Alerts from students via Email and SMS and increase your visibility by responding them faster and therefore increase the chances of you being the one to be hired.',
  ),
  calls: benefit(
    'Free Direct Calls & Messages from Students',
    'Getting direct calls and messages from students increase your chances of getting hired. No coins will be deducted for call and message you receive.',
  ),
  score: benefit(
    'Get Higher Vel Score for ranking',
    'Your Vel Score defines how visible your profile is, and how often you get selected for enquiries. This feature allows you to get a 20% increase to your Vel Score. So ensure that you fill out all the possible details to get a bigger boost from this feature.',
  ),
  recommended: benefit(
    'Get recommended to students instantly and be visible above non-premium members',
    'You are recommended to students as soon as they post an enquiry. And not only that, your profile is displayed much more prominently than that of non-premium members thus making it more likely for students to contact you. Please note that coins will get deducted from your account for every call or message you receive from the recommended screen.',
  ),
  phoneNumber: benefit(
    'Display your own phone number on your profile page',
    'You can choose to display your own phone number on your profile page to get contacted by students.',
  ),
  ads: benefit(
    'Show free Ads of your profile on Brivolo',
    'As a Platinum member your profile ads are shown free of cost on relevant Brivolo Pages. You can also check the performance of your Ads.',
  ),
  download: benefit(
    'Download your contacted enquiries',
    'As a Platinum member you can download your enquiries in excel format for any time period.',
  ),
};

const { coins, alerts, calls, score, recommended, phoneNumber, ads, download } = CLASSIC_BENEFITS;

const paidCalls = benefit(
  calls.heading,
  `${calls.description}\n#Coins will get deducted for every direct call & message you receive from students.`,
);

const details = (tiers: string) =>
  benefit(
    'Get Additional Details for each enquiry',
    `Certain details about an enquiry are only available at ${tiers} level. For example, when the Student plans to start classes.`,
  );

const storage = (tier: keyof typeof STORAGE_GB) =>
  benefit(
    `Get ${STORAGE_GB[tier]}GB of storage for your Class Recordings`,
    `As a ${tier} Member, you get ${STORAGE_GB[tier]}GB of storage for your Class Recordings.`,
  );

const rankingBoost = (percent: number) =>
  benefit(
    `Get ${percent}% Ranking Boost`,
    'Boosting your ranking increases your visibility, helping you attract more demo sessions. This means more students enrollments and higher earnings for you!',
  );

const FROM_STARTER = [
  coins,
  benefit(
    'Get Faster Enquiry Alerts via Email and App Notification',
    'Get Faster Enquiry Alerts from students via Email and App Notifications and increase your visibility by responding them faster and therefore increase the chances of you being the one to be hired.',
  ),
  benefit(
    'Get Direct Calls, Messages and Demo Requests from Students',
    'Getting Direct Calls, Messages and Demo Requests from Students increase your chances of getting hired. Coins will be deducted for every call and message you receive.',
  ),
];

const fromPro = (bonusPercent: number) => [
  ...FROM_STARTER,
  benefit(
    'Dedicated Account Manager',
    'You are assigned an Account Manager, who calls potential Students who have taken a demo class with you. Your Account Manager also follow-up when a repeat payment is due from the Student.',
  ),
  benefit(
    'Dedicated Virtual Number for Students to call you',
    'You can get a Dedicated Virtual number for free, where Students can reach you anytime calls are forwarded to your registered phone number in your Brivolo account.',
  ),
  benefit(
    'Schedule Master Classes to promote yourself',
    'Conducting a Free 1-hour Live Class is a proven way to promote yourself and get paying Students. Students register for your Free Master Classes and they eventually book a demo or buy Class Packs and become paying students.',
  ),
  benefit(
    `Get ${bonusPercent}% Extra Bonus Coins`,
    'As a Basic Member, you earn 1 bouns coin for every rupee of transaction fee charged by Brivolo. When you are a premium member, you get 1.10 Bonus coins for every rupee of transaction fee charged.',
  ),
  benefit(
    '100% refund for Extra Coins Charged for Demos',
    "When a demo is booked by the Student, you are charged double the Brivolo Coins. With Premium Membership, you get the 1x Coins refunded if Student doesn't attend the demo for your classes.",
  ),
  benefit(
    'Get additional controls on who can Book a Demo with you',
    'Students who are just exploring can be blocked from booking a demo with you.',
  ),
];

const adCredits = benefit(
  'Ad Credits to Promote your Profile',
  "Use Advertisement on Brivolo to display your profile on top of the search results. This creates maximum visibility for you and provides more incoming enquiries from Students. You can decide which Category you want to use your Ad credits to promote your profile. Brivolo tracks and reports Return on Investments (RoI) that your Ads are achieving. Ad Credits are deducted only when a Student clicks on your Ad and looks at your profile on Brivolo. Ad Credits don't expire with Membership, but you need Brivolo coins to balance for your Ad to display.",
);

const BENEFITS: Record<string, Benefit[]> = {
  SILVER: [coins, alerts, paidCalls],
  GOLD: [
    coins,
    alerts,
    paidCalls,
    score,
    benefit(`${recommended.heading}.`, recommended.description),
    details('Gold and Platinum'),
  ],
  PLATINUM: [
    coins,
    alerts,
    calls,
    score,
    recommended,
    benefit(phoneNumber.heading, `${phoneNumber.heading}\n${phoneNumber.description}`),
    ads,
    download,
    details('Gold and Platinum'),
  ],
  STARTER: [...FROM_STARTER, storage('Starter')],
  PRO: [...fromPro(11), details('Pro and Business'), storage('Pro'), rankingBoost(10)],
  BUSINESS: [...fromPro(22), adCredits, details('Pro and Business'), storage('Business'), rankingBoost(20)],
};

export const getPlanDescription = (tier: string) => BENEFITS[tier] ?? [];
