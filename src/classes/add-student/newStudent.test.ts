import { errorsOf, type NewStudent } from './newStudent';

const complete: NewStudent = {
  name: 'Meera',
  phone: '9876501234',
  email: 'meera@mail.example',
  location: 'ONLINE',
  chargeType: 'Monthly',
  numberOfClasses: '8',
  price: '2500',
  course: { id: 1 },
};

const india = { label: 'India(+91)', isHome: true };
const singapore = { label: 'Singapore(+65)', isHome: false };

test.each<[Partial<NewStudent>, object]>([
  [{}, {}],
  [{ phone: '+91 98765 01234' }, {}],
  [{ phone: '919876501234' }, {}],
  [{ phone: '0876501234' }, { phone: 'Please enter valid phone number' }],
  [{ email: 'meera@mail.example ' }, { email: 'Please enter valid student email' }],
  [{ group: { newBatchName: '' } }, { group: 'Please enter a batch name' }],
  [
    { location: undefined, numberOfClasses: '', price: '', course: undefined },
    {
      location: 'Please enter a location',
      numberOfClasses: 'Please add number of classes',
      price: 'Please add price',
      course: 'Please select course',
    },
  ],
])('%j', (fields, errors) => expect(errorsOf({ ...complete, ...fields }, india)).toEqual(errors));

test('a student abroad has a number of that country', () => {
  expect(errorsOf({ ...complete, phone: '8123 4567' }, singapore)).toEqual({});
  expect(errorsOf({ ...complete, phone: '8123 4567' }, india)).not.toEqual({});
});
