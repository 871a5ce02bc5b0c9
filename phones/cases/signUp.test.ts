import { HOME, onPhones } from '../onPhones';

const EMAIL = 'asha@example.com';

onPhones(
  "a tutor signs up with the phone's own lists, and gets enquiries",
  async ({ marketplace, start }) => {
    let phone = start();
    async function suggest(field: string, typed: string, picked: string | RegExp) {
      await phone.type(field, typed);
      await phone.tap(picked);
    }
    async function verify(channel: 'phone' | 'email', title: RegExp) {
      await phone.see(title);
      await phone.type('OTP', (await marketplace.codes(EMAIL))[channel] ?? '');
      await phone.tap('Verify');
    }

    await phone.tap('SIGN UP');
    await phone.type('Full Name', 'Asha Menon');
    await phone.type('Email', EMAIL);
    await phone.type('Mobile Number', '9123456780');
    await phone.choose('Gender', 'Female');
    await suggest('Category', 'Guit', 'Guitar');
    await suggest('Pincode', 'Powai', /^400076/);
    await phone.tap(/^Create Profile/);
    await verify('phone', /^Verify Your Phone/);
    await verify('email', /^Verify Your Email/);

    await phone.see('English');
    phone = start();
    await phone.tap('English');
    await phone.tap('Proficient');
    await phone.choose('Degree', 'Diploma');
    await phone.type('Enter School/University Name', 'Pune');
    await phone.choose('Completed or pursuing', 'Pursuing');
    await phone.tap('I can teach Live Online using Zoom.');
    await phone.choose('Up to which level do you teach?', 'Beginner');
    await phone.choose('What is your total experience(in years)?', '4');
    await phone.type('Enter Price', '450');
    await phone.tap('Save');
    await phone.type('What is your background & experience?', 'I teach with care and patience. '.repeat(5));
    await phone.tap('Continue');
    await phone.tap("I'll do it later");
    await phone.see('Identity Document');
    await phone.tap("I'll do it later");
    await phone.until('home', () => phone.app().stack()[0] === HOME);
    await phone.see('Guitar');
  },
);
