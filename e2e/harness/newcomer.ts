import type { Page } from '@playwright/test';
import type { Doors } from './doors';
import { confirmCrop, pickWith, sampleFile, samplePhoto } from './files';
import { stepsOf } from './steps';

/** The pages of sign-up, each filled in and left as by somebody in a hurry. */
export function newcomerOf(page: Page, marketplace: Doors, email: string) {
  const steps = stepsOf(page, marketplace);
  const { button, link, field, box, select, suggest } = steps;

  /** From the first page to the form, where the name, the number and the place are left to fill in. */
  async function openForm(category: string) {
    await page.goto('/');
    await button('SIGN UP').click();
    await field('Email').fill(email);
    await suggest('Category', category, category);
  }

  async function sendForm() {
    await button('Create Profile').click();
    for (const [route, channel] of [
      ['VerifyPhone', 'phone'],
      ['VerifyEmailOtp', 'email'],
    ] as const) {
      const screen = page.getByTestId(`screen-${route}`);
      const code = screen.getByRole('textbox', { name: 'OTP', exact: true });
      await code.waitFor();
      await code.fill((await marketplace.codes(email))[channel] ?? '');
      await button('Verify').click();
    }
  }

  return {
    ...steps,
    openForm,
    /** And enters the codes that follow. */
    sendForm,

    async signUpAsTutor(category: string) {
      await openForm(category);
      await field('Full Name').fill('Asha Menon');
      await field('Mobile Number').fill('9123456780');
      await suggest('Pincode', 'Powai', /Powai/);
      await sendForm();
    },

    async tellOfTeaching() {
      await field('Enter Price').fill('700');
      await link('English').click();
      await button('Proficient').click();
      await select('Degree', 'Diploma');
      await field('Enter School/University Name').fill('Mumbai University');
      await select('Completed or pursuing', 'Pursuing');
      await box('I can teach Live Online using Zoom.').click();
      await select('Up to which level do you teach?', 'Beginner');
      await select('What is your total experience(in years)?', '4');
      await button('Save').click();
    },

    async writeSummary() {
      await field('What is your background & experience?').fill('I teach with care and patience. '.repeat(5));
      await button('Continue').click();
    },

    async addPhoto() {
      await button('Add Profile Picture').click();
      await pickWith(button('Select from Library'), samplePhoto());
      await confirmCrop(page);
      await button('Save').click();
    },

    async addIdentity() {
      await button('Identity type').click();
      await button('Pan Card').click();
      await field('ID Number').fill('abcde1234f');
      await pickWith(link('Browse'), sampleFile('pan.pdf', 'application/pdf'));
      await box(/^I allow Brivolo/).click();
      await button('Continue').click();
    },

    /** From the consent to the booked training. */
    async joinPartnership() {
      await box(/^I understand and agree/).click({ position: { x: 12, y: 12 } });
      await button('Become A Brivolo Partner').click();
      await steps.text('Welcome to Brivolo Partnership!').waitFor();
      await button('Continue').click();

      await button(/^Days/).click();
      await box('Saturday').click();
      await button(/^Days/).click();
      await field(/^Maximum number/).fill('3');
      await button('Save Changes').click();

      await button('Book a Live Training Session').click();
      await page
        .frameLocator('iframe[title="Book a training session"]')
        .getByRole('button', { name: 'Book tomorrow at 11 am' })
        .click();
    },
  };
}
