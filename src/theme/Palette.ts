/** White, thinly laid over whatever lies beneath. */
export const veil = (opacity: number) => `rgba(255, 255, 255, ${opacity})`;
/** Black, thinly laid over whatever lies beneath. */
export const shade = (opacity: number) => `rgba(0, 0, 0, ${opacity})`;

const pinkToTeal = ['#f06292', '#ba68c8', '#9575cd', '#7986cb', '#64b5f6', '#4fc3f7', '#4dd0e1', '#4db6ac'];
const yellow = '#f9ca00';

/** Colours of single things. What the whole app shares is in `Theme`. */
export const Palette = {
  black: '#000',
  blue: '#1472FA',
  paleBlue: '#EAF7FB',
  teal: '#42c4cb',
  darkTeal: '#008080',
  mint: '#2CD5A8',
  yellow,
  amber: '#F9B22B',
  coral: '#ff5f56',
  paleGrey: '#CCC',

  // Controls
  backdrop: 'rgba(15, 23, 42, 0.5)',
  focusRing: 'rgba(0, 114, 255, 0.16)',
  hairline: '#BCBBC1',
  paleBorder: '#E4E4E4',
  palePlaceholder: '#c1c1c1',
  paleRed: '#fdeceb',
  paleIcon: '#B6B6B6',
  promoBorder: '#B3B3B3',
  promoText: '#8C8C8C',
  tick: '#00D59C',
  switchOff: '#babfbe',
  highlight: '#5DD2FF',
  plainAvatar: '#00ccff',
  goodNews: '#2CD59C',
  barAction: '#FFF956',
  currentStep: '#ff8213',
  doneStep: '#3cb79c',

  // By a row's id
  avatars: [...pinkToTeal, '#81c784', '#aed581', '#ff8a65', '#d4e157'],
  schools: ['#0072FF', yellow, ...pinkToTeal],

  // Enquiries
  paid: '#F34532',
  attended: '#83E7AF',
  missed: '#FF908F',
  waiting: '#FFB731',
  reminderHint: '#DCF6FE',
  paymentStory: { fill: '#F2FBFF', bar: '#0072FF' },
  studentReferral: { fill: '#DBFFF6', bar: '#0FC967' },
  tutorReferral: { fill: '#FFFFE4', bar: '#E8D800' },

  // Chats
  notSent: '#FF0606',
  cannotSend: '#bbb',
  chosen: '#2A78E4',
  audioButton: '#848484',
  notYetSent: '#A0C2F3',
  document: '#5c6bc0',
  camera: '#d81b60',
  gallery: '#8e24aa',
  audio: '#ef6c00',
  recording: '#E16666',

  // Classes and students
  pastClassText: '#727272',
  demoStudent: '#F68964',
  classHeld: '#00d593',
  classNotHeld: '#f4bc2d',
  classMissed: '#f73f34',
  noGroup: '#c2c2c2',
  someHoursLeft: '#FFD966',
  fewHoursLeft: '#FF6D6D',
  taughtHours: '#FF8384',

  // Plans and coins
  planHint: '#a86b00',
  levelPanel: '#F5F2F2',
  levelEdge: '#D6D6D6',
  ownLevel: '#E0F7FA',
  ownLevelEdge: '#72F4DC',
  storageTrack: '#C5DAF8',
  storageFill: '#2B78E4',

  // The provider
  welcomeGround: '#0a2a66',
  freeTrial: '#2183F3',
  freeTrialBox: '#F3F3F3',
  stepToDo: '#E3E3E3',
  warning: '#E76758',
  rising: '#1A904A',
  falling: '#EE7575',
  tasksDone: '#66E6C4',
  /** From 1 to 10. */
  surveyScores: [
    'rgb(230, 75, 75)',
    'rgb(238, 100, 70)',
    'rgb(240, 138, 88)',
    'rgb(240, 167, 85)',
    'rgb(250, 195, 98)',
    'rgb(225, 198, 60)',
    'rgb(194, 204, 51)',
    'rgb(156, 205, 50)',
    'rgb(125, 200, 60)',
    'rgb(103, 165, 69)',
  ],
} as const;
