import Backbone from 'backbone';

/** An address that cannot be decoded, or holds "undefined" where a link had no value. */
const isBroken = (fragment: string) => {
  try {
    return decodeURIComponent(fragment).includes('undefined');
  } catch {
    return true;
  }
};

/** Leads home from a broken address, whichever way it came. */
export class AppHistory extends Backbone.History {
  override navigate(fragment: string, options?: { trigger?: boolean; replace?: boolean }) {
    return super.navigate(isBroken(fragment) ? '' : fragment, options);
  }

  override loadUrl(fragment?: string) {
    if (!isBroken(this.getFragment(fragment))) return super.loadUrl(fragment);
    history.replaceState(null, '', '#');
    return super.loadUrl();
  }
}
