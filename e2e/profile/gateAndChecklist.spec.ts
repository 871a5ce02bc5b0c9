import { DAY } from '../../marketplace/world/clock';
import { pickWith, sampleFile } from '../harness/files';
import { profilePagesOf } from '../harness/profile';
import { seeded, transactionPageOf } from '../harness/transactionPage';
import { expect, test } from '../walk';

test.use({ viewport: { width: 320, height: 568 } });

for (const os of ['android', 'ios'] as const) {
  test(`a tutor who is stopped on an enquiry finishes five steps and contacts it: ${os}`, async ({
    page,
    app,
    phone,
    marketplace,
    signedInAs,
  }) => {
    const { button, box, group, text, visit, pickPhoto, refusedOnce } = profilePagesOf(page, marketplace);
    const enquiryPage = transactionPageOf(page, 'NEW_ENQUIRY');
    const step = (title: string) => group(title).getByRole('link');
    const ticks = page.getByRole('img', { name: 'Done' });
    const contact = page
      .getByRole('toolbar', { name: 'Next step' })
      .getByRole('button', { name: /^Contact/ });
    await phone.os(os);
    await signedInAs('gated');
    await enquiryPage.openRow(seeded(marketplace, 'gated', 'plain'));
    await contact.waitFor();
    await marketplace.next('GET_ENQUIRY_DETAILS_NEW', { drop: true });
    await contact.click();
    await button('Try again').click();
    await expect(button('Continue')).toBeDisabled();

    await visit(step('Verify email id'), 'Verify my email address');
    await expect(ticks).toHaveCount(1);
    await step('Upload Profile Picture').click();
    await pickPhoto();
    await button('Save').click();
    await expect(ticks).toHaveCount(2);
    await visit(step('Verify Id Document'), 'Upload my identity document');
    await expect(ticks).toHaveCount(3);

    await visit(step('Learn how to use Brivolo'));
    await button('No').click();
    expect(await marketplace.requests('VIDEO_WATCHED')).toEqual([]);
    await Promise.all([page.context().waitForEvent('page'), step('Learn how to use Brivolo').click()]);
    // The phone has closed the app behind the video.
    await page.reload();
    await enquiryPage.openRow(seeded(marketplace, 'gated', 'plain'));
    await contact.click();
    await marketplace.next('VIDEO_WATCHED', { drop: 'reply' });
    await button('Yes').click();
    await expect(ticks).toHaveCount(4);
    await expect(text('Are you done watching the video?')).toBeHidden();
    await expect(button('Continue')).toBeDisabled();

    await step('Learn how to get Paying Student').click();
    await box('I have read and understood this.').click();
    await refusedOnce('MARK_LEARN_HOW_TO_GET_PAYING_STUDENTS', button('Continue'));
    await button('Continue').click();
    await expect(ticks).toHaveCount(5);
    const reloaded = page.waitForResponse(
      (response) => response.url().includes('seekerDetail') && response.request().method() === 'GET',
    );
    await button('Continue').click();
    await (await reloaded).finished();
    expect((await app.stack()).at(-1)).toBe('TransactionEnquiryPage');

    await contact.click();
    await enquiryPage.message.fill('Hello, I can help.');
    await button(/^Send/).click();
    await expect.poll(() => seeded(marketplace, 'gated', 'plain').status).toBe('CONTACTED');
  });

  test(`a new tutor clears the seven items through refusals, and moves up: ${os}`, async ({
    page,
    app,
    phone,
    marketplace,
    signedInAs,
  }) => {
    const { button, link, field, box, text, visit, pickPhoto, refusedOnce } = profilePagesOf(
      page,
      marketplace,
    );
    await phone.os(os);
    await marketplace.patchAccount('gated', { isTrainingAttended: false });
    await signedInAs('gated');
    await link(/^Next Level: Tutor Partner\s*0\/7/).click();

    await button(/^Identity Document\s*Not Uploaded/).click();
    await button('Upload your Photo Now').click();
    await pickPhoto();
    await button('Save').click();
    await button('Identity type').click();
    await expect(field('ID Number')).toBeHidden();
    await button('Passport').click();
    await field('ID Number').fill('K1234567');
    await box(/^I allow Brivolo/).click();
    await pickWith(link('Browse'), sampleFile('notes.txt'));
    await text('notes.txt').waitFor();
    await button('Save Changes').click();
    await expect(text(/^Please upload a JPG, PNG or PDF/)).toBeVisible();
    await pickWith(link('Browse'), sampleFile('passport.pdf', 'application/pdf'));
    await text('passport.pdf').waitFor();
    const release = marketplace.hold('UPLOAD_ID_DOCUMENT');
    await button('Save Changes').click();
    await phone.pressNotification({ destination: 'RankingsPage' });
    await expect.poll(async () => (await app.stack()).at(-1)).toBe('RankingsPage');
    release();
    await expect.poll(app.stack, 'what is saved makes way').not.toContain('IdentityDocument');
    await phone.back();
    await expect(button(/^Identity Document\s*Uploaded/)).toBeVisible();

    await button(/^Profile Tagline/).click();
    await field('Tagline').fill(' C++  & C# tutor ');
    await button('Save Changes').click();
    await expect(text('4/5')).toBeVisible();
    await expect(text('Please enter at least 5 words')).toBeVisible();
    await field('Tagline').fill(' C++  & C# tutor #1');
    await refusedOnce('SAVE_PROFILE_TAGLINE', button('Save Changes'));
    await button('Save Changes').click();
    await expect(button(/^Profile Tagline\s*Completed/)).toBeVisible();
    expect((await marketplace.requests('SAVE_PROFILE_TAGLINE'))[1]?.query).toEqual({
      title: 'C++  & C# tutor #1',
    });

    await button(/^Email Verification/).click();
    await refusedOnce('SEND_EMAIL_VERIFICATION', button('Send Verification Email'));
    await field('Email Address').fill('ritika+class@example.com');
    await button('Send Verification Email').click();
    await link(/^Generate verification email again/).click();
    const mails = async () =>
      (await marketplace.requests('SEND_EMAIL_VERIFICATION')).map(({ query }) => query.username);
    await expect.poll(mails).toEqual([undefined, 'ritika+class@example.com', 'ritika+class@example.com']);
    const mail = await marketplace.door<{ link: string }>('GET /dev/verification-mail?account=gated');
    const site = await page.context().newPage();
    await site.goto(mail.link);
    await site.getByRole('button', { name: 'Confirm my email address' }).click();
    await expect(site.getByRole('status')).toContainText('ritika+class@example.com');
    await site.close();
    await button('Done').click();
    await button(/^Email Verification\s*Completed/).click();
    await expect(text('Email verified')).toBeVisible();
    await button('Back').click();

    await button(/^Additional Classes/).click();
    await button('Add another Class').click();
    await button('Save Changes').click();
    await expect(text('Please select at least one class that you conduct.')).toBeVisible();
    await page.getByRole('checkbox').first().click();
    await page.getByRole('combobox').fill('French');
    const found = page.getByRole('option', { name: 'French Language' });
    await expect(found).toBeInViewport({ ratio: 1 });
    await found.click();
    await expect(page.getByRole('checkbox', { checked: true })).toHaveAccessibleName(
      'Add the searched class',
    );
    await refusedOnce('SAVE_NEW_CATEGORY', button('Save Changes'));
    await button('Save Changes').click();
    await box(/^I can teach Live Online/).click();
    await page.getByRole('combobox', { name: /^Up to which level/ }).selectOption({ label: 'Beginner' });
    await page.getByRole('combobox', { name: /total experience/ }).selectOption({ label: '4' });
    await refusedOnce('SAVE_TOPIC_DETAIL_ON_EACH_STEP', button('Save'));
    await button('Save').click();
    await link("I don't teach anything else").waitFor();
    await expect(text('French Language')).toBeVisible();
    await link("I don't teach anything else").click();

    const moveUp = button('Move up to Tutor Partner Level');
    await expect(button(/^Additional Classes you Teach\s*Completed/)).toBeVisible();
    await expect(moveUp).toBeHidden();
    await visit(button(/^Minimum 5 Positive Reviews/), 'Collect the missing reviews');

    const training = button(/^Complete Tutor Partner Training Session/);
    await training.click();
    await button('Book a Live Training Session').click();
    await page
      .frameLocator('iframe[title="Book a training session"]')
      .getByRole('button', { name: 'Book tomorrow at 11 am' })
      .click();
    await expect(training).toHaveAccessibleName(/Session$/);
    await expect(moveUp).toBeHidden();
    await marketplace.clock({ advance: 2 * DAY });
    await button('Learn how Brivolo Platform works').click();
    await expect(text('2 of 5 units completed')).toBeVisible();
    await button('Back').click();
    await expect(training).toHaveAccessibleName(/Done$/);
    await moveUp.scrollIntoViewIfNeeded();
    await visit(moveUp, 'Become a Tutor Partner');
    expect(await app.stack()).toHaveLength(2);
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(link(/^Top Tutor Eligibility/)).toBeVisible();
  });
}
