/** Shades that only the enquiry cards use. */
export const CardColors = {
  paid: '#F34532',
  attended: '#83E7AF',
  missed: '#FF908F',
  waiting: '#FFB731',
} as const;
