/*
 * Draws the frame of a group list, and skeletons to stand in for its cards. The count sits in a
 * status region, so a screen reader announces it when it changes.
 */
import { html } from 'site/js/utils/common/html';
import 'site/skin/group.css';

/** The place of a list under its filters. */
export const GroupListTmpl = () => html`
  <div class="group-tabs__content">
    <div data-qb-selector="filter"></div>
    <p class="sr-only" role="status" data-qb-selector="groupCount"></p>
    <div class="group-list" data-qb-selector="groups"></div>
  </div>`;

export const GroupSkeletonsTmpl = () =>
  html`${[1, 2, 3].map(() => html`<span class="skeleton skeleton--card"></span>`)}`;
