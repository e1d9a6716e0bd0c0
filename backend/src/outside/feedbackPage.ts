/** Replaces the external feedback form. */
export const feedbackPage = `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>Feedback</title>
<style>
  :root { color-scheme: light dark; }
  body { margin: 0 auto; max-width: 360px; padding: 48px 24px; font: 16px/1.4 'Helvetica Neue', Arial, sans-serif; }
</style>
<h1>What do you think of Ombrel?</h1><p>This page stands in for the real form.</p></html>`;
