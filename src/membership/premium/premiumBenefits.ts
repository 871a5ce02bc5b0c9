import type { PicturedBenefit } from '../shared/BenefitPopup';

export const PREMIUM_BENEFITS: PicturedBenefit[] = [
  {
    label: 'Get upto 1000 coins every month to respond to Enquiries',
    title: 'Get upto 1000 coins every month',
    picture: 'paymentInfo1',
    text: 'Brivolo Coins are used to respond to enquiries from Students, thus creating a channel of communication with them. This helps you get new Students and grow your business. If your Coins balance is below 1000 on 15th of the month, we will fill it up such that it is 1000 again. You also earn bonus coins for every student payment. If you have a higher need for coins, you can always purchase more.',
  },
  {
    label: 'Dedicated Account Manager to help you succeed',
    title: 'Dedicated Account Manager',
    picture: 'paymentInfo4',
    text: 'You are assigned an Account Manager, who calls potential Students who have taken a demo class with you. Your Account Manager also follow-up when a repeat payment is due from the Student.',
  },
  {
    label: 'Dedicated Virtual Number for Students to call you',
    picture: 'paymentInfoVirtual',
    text: 'You can get a Dedicated Virtual number for free, where Students can reach you any time. All calls are forwarded to your registered phone number in your Brivolo account',
  },
  {
    label: "Coins don't expire until your Membership",
    picture: 'paymentInfo2',
    text: 'For the Basic membership, unused Brivolo Coins expire every 90 days. Premium membership allows you to carry unlimited number of coins as long as you keep renewing your Premium Membership',
  },
  {
    label: 'Priority Alerts for new Enquiries',
    picture: 'paymentInfo3',
    text: 'As a Premium member, you are given higher priority to receive new enquiry alerts compared to a Basic member. This allows you to reach out to potential student faster.',
  },
  {
    label: 'Get 10% Extra Bonus Coins',
    picture: 'paymentInfo5',
    text: 'As a Basic member, you earn 1 bonus coin for every rupee of transaction fee charged by Brivolo. When you are a premium member, you get 1.10 bonus coins for every rupee of transaction fee charged.',
  },
];
