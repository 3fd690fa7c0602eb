/*
 * Links the paths of group play to the views that show them, and each path to the permission it
 * needs. A path picks its method in routes(); the method hands a callback to one of the lazyView
 * fields, and the callback passes the parts of the path on to the view. The path constants are the
 * keys of both routes() and permissions(), so a new page needs an entry in each.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

const home = 'player/groupPlay(/:tab)';
const join = 'player/groupPlay/:id/join(/:invited)';
const edit = 'player/groupPlay/:id/edit';
/**
 * A path like player/groupPlay/7/edit fits this pattern too, with "edit" as the member, and so
 * does 7/join; routes() lists those two narrower patterns first.
 */
const details = 'player/groupPlay/:id(/:member)';
const create = 'player/group/create';
const wizard = 'player/group/create/:className(/:step)';
const inviteMembers = 'player/group/inviteMembers';

/** Players who put one wager together and share what it wins. */
class GroupPlayRouter extends PermissionRouter {
  /**
   * The import stands inside a function, so the code behind it is not loaded together with this
   * router, and this.options is read only when the dispatcher is made. The fields below work the
   * same way.
   */
  readonly #wizard = lazyView(
    () => import('./wizard/GroupPlayWizardDispatcher'),
    ({ GroupPlayWizardDispatcher }) => new GroupPlayWizardDispatcher(this.options),
  );
  readonly #home = lazyView(
    () => import('./views/GroupPlayHomeView'),
    ({ GroupPlayHomeView }) => new GroupPlayHomeView(this.options),
  );
  readonly #details = lazyView(
    () => import('./views/GroupPlayDetailView'),
    ({ GroupPlayDetailView }) => new GroupPlayDetailView(this.options),
  );
  readonly #join = lazyView(
    () => import('./views/JoinGroupView'),
    ({ JoinGroupView }) => new JoinGroupView(this.options),
  );
  readonly #edit = lazyView(
    () => import('./views/EditGroupView'),
    ({ EditGroupView }) => new EditGroupView(this.options),
  );
  readonly #create = lazyView(
    () => import('./views/CreateGroupView'),
    ({ CreateGroupView }) => new CreateGroupView(this.options),
  );
  readonly #inviteMembers = lazyView(
    () => import('./views/CreateGroupInviteMembersView'),
    ({ CreateGroupInviteMembersView }) => new CreateGroupInviteMembersView(this.options),
  );

  override routes() {
    return {
      [home]: this.showGroupPlayHomeView,
      [join]: this.showJoinGroupView,
      [edit]: this.showGroupPlayEditView,
      [details]: this.showGroupPlayDetailView,
      [create]: this.showCreateGroupView,
      [wizard]: this.groupPlayWizardHandler,
      [inviteMembers]: this.showCreateGroupInviteMembers,
    };
  }

  /** Members read each other's names: of a guest that would be the voucher's code, and with it the money. */
  override permissions() {
    return {
      [home]: 'View',
      [join]: 'full',
      [edit]: 'Edit',
      [details]: 'View',
      [create]: 'light full',
      [wizard]: 'Edit',
      [inviteMembers]: 'Edit',
    };
  }

  showGroupPlayHomeView(tab?: string | null) {
    this.#home((view) => view.handlePageChange(tab));
  }

  showJoinGroupView(id: string, invited?: string | null) {
    // Parts of a path come as text: only the exact word "true" counts, so a missing part or
    // "false" means not invited.
    this.#join((view) => view.handlePageChange(id, invited === 'true'));
  }

  showGroupPlayEditView(id: string) {
    this.#edit((view) => view.handlePageChange(id));
  }

  showGroupPlayDetailView(id: string, member?: string | null) {
    this.#details((view) => view.handlePageChange(id, member === 'true'));
  }

  showCreateGroupView() {
    this.#create((view) => view.handleChangePage());
  }

  groupPlayWizardHandler(className: string, step: string | null) {
    this.#wizard((dispatcher) => dispatcher.handlePageChange(className, step));
  }

  showCreateGroupInviteMembers() {
    this.#inviteMembers((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new GroupPlayRouter(options);
