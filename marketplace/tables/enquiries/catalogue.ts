import type { Locality } from './enquiry';

/** Women and men by turns, as the portraits are. */
export const FIRST_NAMES = (
  'Priya Aditya Sneha Karthik Ishita Rahul Divya Siddharth Nandini Varun Aisha Manish Shruti ' +
  'Imran Ritika Pranav Anjali Gaurav Fatima Naveen Bhavna Tarun Keerthi Abhishek Simran Yash'
).split(' ');

export const LAST_NAMES = (
  'Sharma Nair Agarwal Subramanian Banerjee Verma Hegde Malhotra Rao Chopra Khan Tiwari Kamath ' +
  'Shaikh Saxena Kulkarni Mishra Bhatt Ansari Gowda Trivedi Kapoor Venkataraghavan'
).split(' ');

export const TOPICS = [
  ['Class 10 Tuition', 'Need help with CBSE Maths and Science before the board exams.'],
  ['Spoken English', 'I want to speak with confidence in meetings and interviews.'],
  ['Class 12 Tuition', 'Looking for a Physics and Chemistry tutor, three evenings a week.'],
  ['Python Training', 'Beginner, working full time. Weekend classes would suit me best.'],
  ['IIT JEE Coaching', 'Preparing for JEE Main. Calculus and mechanics are my weak areas.'],
  ['Carnatic Vocal Music', 'For my daughter, 9 years old, who has learnt the basics.'],
  ['Class 6 to 8 Tuition', 'All subjects for my son in Class 7, ICSE syllabus.'],
].map(([topicName = '', need = ''], index) => ({ topic: { topicId: 301 + index, topicName }, need }));

const KARNATAKA = { city: 'Bangalore', stateId: 12, stateName: 'Karnataka' };
const MAHARASHTRA = { city: 'Pune', stateId: 15, stateName: 'Maharashtra' };
const TELANGANA = { city: 'Hyderabad', stateId: 25, stateName: 'Telangana' };

export const LOCALITIES: Locality[] = [
  { localityId: 701, localityName: 'Koramangala', ...KARNATAKA },
  { localityId: 702, localityName: 'Indiranagar', ...KARNATAKA },
  { localityId: 703, localityName: 'Kothrud', ...MAHARASHTRA },
  { localityId: 704, localityName: 'HSR Layout', ...KARNATAKA },
  { localityId: 705, localityName: 'Gachibowli', ...TELANGANA },
];

export const BRANCHES = [
  { branchId: 41, branchName: 'Jayanagar Centre' },
  { branchId: 42, branchName: 'Whitefield Centre' },
];

/** Goes round the list. */
export const nth = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item;
