/** Opens one of the panels that the bar's controls name, in place of another; without a name all are closed. */
export const showPanel = (bar: JQuery, panel?: string | null) => {
  for (const control of bar.find('[aria-controls]')) {
    const controlled = control.getAttribute('aria-controls');
    control.setAttribute('aria-expanded', String(controlled === panel));
    const content = bar.find(`#${controlled}`);
    // Whoever was in there goes on from its control.
    if (controlled !== panel && content.has(':focus').length) control.focus();
    content.prop('hidden', controlled !== panel);
  }
};

/** What a tap beside an open panel does: the shade over the page belongs to the bar itself. */
export const closeOutside = (bar: JQuery, { target }: Event) => {
  if (target === bar[0]) showPanel(bar);
};

/** What a tap on one of the controls does. */
export const togglePanel = (bar: JQuery, control: Element) => {
  const isOpen = control.getAttribute('aria-expanded') === 'true';
  showPanel(bar, isOpen ? undefined : control.getAttribute('aria-controls'));
};
