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

test.each<[Partial<NewStudent>, object]>([
  [{}, {}],
  [{ phone: '0876501234' }, { phone: 'Please enter valid phone number' }],
  [{ email: 'meera@mail.example ' }, { email: 'Please enter valid student email' }],
  [{ group: { newBatchName: '' } }, { form: 'Please enter a batch name' }],
  [
    { location: undefined, numberOfClasses: '', price: '' },
    { location: 'Please select Location', form: 'Please add price' },
  ],
  [
    { location: undefined, course: undefined },
    { course: 'Please select course', form: 'Please enter a location' },
  ],
])('%j', (fields, errors) => expect(errorsOf({ ...complete, ...fields })).toEqual(errors));
