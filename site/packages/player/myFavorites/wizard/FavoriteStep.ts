import type { WizardStepView } from 'site/game/flows/wizard/views/WizardStepView';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import { FavoritesManager } from '../utils/FavoritesManager';
import { MyFavoritesWizardHeaderView } from '../views/MyFavoritesWizardHeaderView';
import { EmptyPlaysTmpl } from './templates/EmptyPlaysTmpl';
import { OpeningTmpl } from './templates/OpeningTmpl';
import { favoriteInWizard, isChanged, openFavorite, wizardOf } from './utils/openFavorite';

// biome-ignore lint/suspicious/noExplicitAny: TypeScript wants it so of a class that another one is made of
type Step = abstract new (...options: any[]) => WizardStepView;

/** Makes a step of a game's wizard one of the wizard that fills a group of favourites. */
export const favoriteStep = <Page extends Step>(Page: Page) => {
  abstract class FavoriteStep extends Page {
    favGroupId = '';
    /** "null" for a new favourite. */
    wagerId = 'null';
    groupName = '';
    override allowShake = false;
    override hideSubscriptions = true;
    /** The page is on screen before its favourite has been read. */
    #arrival?: Promise<void>;
    isOpening = false;
    #failure = '';

    // biome-ignore lint/suspicious/noExplicitAny: each page has its own, and adds to them
    override events(): any {
      return {
        ...super.events?.(),
        'click [data-qb-selector="tryAgain"]': this.tryAgain,
        'click [data-qb-selector="saveFavChanges"]': this.saveFavChanges,
      };
    }

    /** Where the header's back button leads: out of the wizard, unless a later step says otherwise. */
    backBtnRedirection() {
      return FavoritesManager.adding?.group
        ? `#myfavorites/addToGroup/${this.classname}`
        : `#myfavorites/edit/${this.favGroupId}`;
    }

    routeTo(step: number) {
      return `${wizardOf(this)}${this.classname}/${step}`;
    }

    /** Whether the favourite is there. Coming from another step the player goes on with it. */
    async open() {
      this.#arrival = undefined;
      this.isOpening = false;
      const favorite = favoriteInWizard(this);
      this.groupName = favorite?.groupName ?? '';
      if (favorite) return true;
      this.isOpening = true;
      this.#failure = '';
      this.#arrival = super.changePage();
      return this.#read();
    }

    async #read() {
      try {
        if (!(await this.during(openFavorite(this, this.gameConfig)))) return false;
      } catch (error) {
        this.#failure = UserError.textOf(error);
        this.render();
        return false;
      }
      this.isOpening = false;
      this.groupName = favoriteInWizard(this)?.groupName ?? '';
      return true;
    }

    tryAgain() {
      return this.handlePageChange();
    }

    override changePage() {
      if (!this.#arrival) return super.changePage();
      this.render();
      return this.#arrival;
    }

    override render() {
      if (!this.isOpening) return super.render();
      this.renderWayBack();
      return this.renderTemplate(OpeningTmpl(this.#failure));
    }

    override renderWayBack() {
      super.renderWayBack(this.backBtnRedirection(), {
        title: html`<img src="${gameImage(this.classname)}" alt="${this.gameConfig.displayName}">`,
        headerFlowCancel: () => this.cancelWizard(),
        hideShoppingCartButton: true,
        hideHeaderPlayslipHolderButton: true,
        hideUserbar: true,
      });
    }

    override renderStrip() {
      new MyFavoritesWizardHeaderView(this.strip, this.groupName).render();
      this.setGlobalBackConfirmMessage();
    }

    /** Keno's price would not ask for a play. */
    override calculateAmount() {
      return this.rows.length ? super.calculateAmount() : 0;
    }

    override updateAmount() {
      super.updateAmount();
      this.renderStrip();
    }

    /** The way out loses what was changed. Another step keeps it, and so does the choice of another group. */
    override setGlobalBackConfirmMessage() {
      const isLost = !/editwizard|addToGroup/.test(this.backBtnRedirection()) && isChanged();
      mobileapp.backConfirmMessage = isLost ? this.getBackConfirmMessage() : undefined;
    }

    override getBackConfirmMessage() {
      return common.cancelWizardConfirmMessage;
    }

    override showNoBoardMessage() {
      setHtml(this.listWrapper, EmptyPlaysTmpl());
    }

    override async cancelWizard() {
      await FavoritesManager.cancelWizardFlow(this.favGroupId);
    }

    saveFavChanges() {
      void FavoritesManager.saveFavChanges(this.favGroupId, this.wagerId);
    }
  }
  return FavoriteStep;
};
