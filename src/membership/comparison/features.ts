import type { PicturedBenefit } from '../shared/BenefitPopup';

export const TIERS = ['STARTER', 'PRO', 'BUSINESS'] as const;

type Feature = PicturedBenefit & {
  /** One for each tier: a tick, a dash or a text. */
  cells: [boolean | string, boolean | string, boolean | string];
  /** Waits for "More Benefits". */
  isFurther?: boolean;
};

export const FEATURES: Feature[] = [
  {
    label: 'Coins to Respond to Enquiries',
    cells: ['170', '350', '600'],
    picture: 'CoinstoRespondtoEnquiries',
    text: 'Brivolo Coins can be used to respond to enquiries from Students, thus creating a channel of communication with them. This will help you get hired and grow your business faster. Once exhausted, you can buy more coins by making extra payment. The coins can only be used within the validity period of your membership plan.',
  },
  {
    label: 'Priority enquiry alerts via Email and App.',
    title: 'Priority enquiry alerts via Email and App',
    cells: [true, true, true],
    picture: 'PriorityenquiryalertsviaEmailandApp',
    text: 'Get Priority Enquiry Alerts from students via Email and App. You will be able to respond to them faster, which will help you increase your visibility and will give you higher chances of getting hired.',
  },
  {
    label: 'Direct Calls, Messages and Demo Requests',
    cells: [true, true, true],
    picture: 'DirectCallsMessagesandDemoRequests',
    text: 'Getting direct calls and messages from students helps you to better understand their requirements and will increase your chances of getting hired. Coins will be deducted for every call and message you receive.',
  },
  {
    label: 'Block Students from Demos who are Exploring',
    cells: [false, true, true],
    isFurther: true,
    picture: 'BlockStudentsfromDemoswhoareExploring',
    text: 'Students who are just exploring and not sure about starting classes in near future, can be blocked from booking a demo with you.',
  },
  {
    label: 'Launch Master classes to Promote yourself',
    title: 'Launch Master classes to promote yourself',
    cells: [false, true, true],
    isFurther: true,
    picture: 'LaunchMasterclassestopromoteyourself',
    text: 'Conducting a Free Live Class (up to 1 hour) is a proven way to promote yourself and convert Students. Students who register for your Free Master Classes have higher chances of booking a demo or buying class packs.',
  },
  {
    label: 'Additional details for each enquiry',
    cells: [false, true, true],
    picture: 'Additionaldetailsforeachenquiry',
    text: 'Certain details about an enquiry are only available at Pro and Business level. This will give you a better understanding of student requirements. For example, when the Student plans to start classes.',
  },
  {
    label: 'Ad credits per month to promote your Profile',
    cells: [false, false, '250'],
    picture: 'AdcreditspermonthtopromoteyourProfile',
    text: "These credits can be used to display your profile on top of the search results when a student posts a requirement for the category you teach. You get maximum visibility with higher chances of incoming enquiries. You can decide for which Category you want to enable Ads for. Brivolo tracks and reports Return on Investments (RoI) that your Ads are achieving. Ad Credits are deducted only when a Student clicks on your Ad and looks at your Brivolo profile. These credits don't expire with Membership, but you need Brivolo coin balance for your Ads to display.",
  },
  {
    label: 'Bonus Coins on Student Payments',
    cells: ['90%', '100%', '110%'],
    isFurther: true,
    picture: 'BonusCoinsonStudentPayments',
    text: 'As a Starter, Pro or Business Member, you earn certain Bonus coins for every rupee of transaction fee charged by Brivolo.',
  },
  {
    label: 'Coins Refund when Student misses demo',
    cells: ['0%', '50%', '50%'],
    isFurther: true,
    picture: 'CoinsRefundwhenStudentmissesdemo',
    text: "When a demo is booked by the Student, you are charged double Brivolo coins. With Premium Membership, your Coins are refunded if a Student doesn't attend the demo for your classes.",
  },
  {
    label: 'Storage Space for Class Recordings',
    cells: ['10GB', '20GB', '30GB'],
    isFurther: true,
    picture: 'StorageSpaceforClassRecordings',
    text: 'With each Membership plan, you get a certain quota of storage for your Class Recordings.',
  },
  {
    label: 'Get Ranking Boost',
    cells: [false, '10%', '20%'],
    isFurther: true,
    picture: 'GetRankingBoost',
    text: 'Boosting your ranking increases your visibility, helping you attract more demo sessions. This means more students enrollments and higher earnings for you!',
  },
];
