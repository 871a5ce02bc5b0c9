/** Shades that only the kit's own controls use; everything that screens share is in `Theme`. */
export const KitColors = {
  backdrop: 'rgba(15, 23, 42, 0.5)',
  hairline: '#BCBBC1',
  thickHairline: 'rgba(0, 0, 0, 0.12)',
  paleBorder: '#E4E4E4',
  palePlaceholder: '#c1c1c1',
  paleIcon: '#B6B6B6',
  promoBorder: '#B3B3B3',
  promoText: '#8C8C8C',
  tick: '#00D59C',
  switchOff: '#babfbe',
  highlight: '#5DD2FF',
  plainAvatar: '#00ccff',
  goodNews: '#2CD59C',
  currentStep: '#ff8213',
  doneStep: '#3cb79c',
  comingStep: '#ccc',
} as const;
