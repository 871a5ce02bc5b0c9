import { readConversion } from './conversion';

const chosen = { pricingType: 'Monthly', location: 'ONLINE' };

test.each([
  ['1500', 1500],
  ['1,500', 1500],
  ['1,25,000', 125_000],
  ['1,250,000', 1_250_000],
])('a price of "%s" is sent as %d', (price, amount) => {
  expect(readConversion({ ...chosen, numberOfClasses: '8', price })).toEqual({
    ...chosen,
    amount,
    duration: 8,
  });
});

test.each([
  ['', '', 'Please add number of classes'],
  ['8', '', 'Please add price'],
  ['8.5', '1500', 'Please enter the number of classes as a whole number'],
  ...['99.50', '99,50', '-5', '2k'].map((price) => ['8', price, 'Please enter the price as a whole number']),
])('"%s" classes for "%s": %s', (numberOfClasses, price, error) => {
  expect(readConversion({ ...chosen, numberOfClasses, price })).toEqual({ error });
});
