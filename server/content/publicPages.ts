const layout = (title: string, body: string) => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title} · Wrenfold</title>
<style>body{font:17px/1.6 Outfit,system-ui,sans-serif;color:#2f2b43;background:#faf8ff;margin:0}
main{max-width:40rem;margin:0 auto;padding:2rem 1.25rem}h1{font-size:1.7rem;line-height:1.25}h2{font-size:1.15rem;margin-top:2rem}
a{color:#5b4bc4}</style></head><body><main><h1>${title}</h1>${body}</main></body></html>`;

/** Pages of the public site by address: they open without the app and without signing in. */
export const publicPages: Record<string, string> = {
  '/about': layout(
    'About Wrenfold',
    `<p>Wrenfold keeps the log of a baby's days: feeds, sleep, growth, medicines, vaccinations and the moments worth keeping.
    Everybody who cares for the baby sees the same page, at three in the afternoon and at three in the morning.</p>`,
  ),
  '/app': layout(
    'Care for your baby together',
    `<p>Somebody shares a baby's log with you. Sign in with the address at which you were invited, and the baby is there.</p>
    <p><a href="/">Open Wrenfold</a></p>`,
  ),
  '/privacy-policy': layout(
    'Privacy policy',
    `<h2>What we keep</h2><p>Your account, the records that you and the people you invite enter for your babies, and the files you upload.</p>
    <h2>Who sees it</h2><p>Only people to whom the baby's primary parent gave access. We sell nothing and show no advertisements of others.</p>
    <h2>How long</h2><p>Until you delete it. Deleting a record, a baby or your account removes it from our store at once.</p>
    <h2>Your rights</h2><p>You can read, change and delete everything in the app. For questions use the contact form there.</p>`,
  ),
  '/terms-of-use': layout(
    'Terms of use',
    `<h2>No medical advice</h2><p>Wrenfold helps you to keep notes. It doesn't replace a doctor. In an emergency call your local emergency number.</p>
    <h2>Your account</h2><p>Keep your password to yourself, and invite only people you trust with your baby's data.</p>
    <h2>Your content</h2><p>What you enter is yours. Share only pictures and texts that you may share.</p>`,
  ),
};
