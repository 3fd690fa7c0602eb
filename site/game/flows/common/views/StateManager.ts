/*
 * Keeps the player's choices of draw, stake and draw name in the shared store, so the object has
 * no state of its own. Each choice has two entries, a flag that something was selected and the
 * selection itself, and these are set and removed separately. A caller that changes one has to see
 * to the other.
 */
import { store } from 'site/js/utils/common/store';

/** A choice as its element in the picker carries it. */
export interface Choice {
  'data-type'?: string;
  'data-value': string | number;
}

/**
 * The flag and the value have similar names, such as `draw-selected` and `select-draw`, and must
 * stay distinct or one would overwrite the other.
 */
const keys = {
  drawSelected: 'draw-selected',
  selectDraw: 'select-draw',
  stakeSelected: 'stake-selected',
  selectStake: 'select-stake',
  drawNameSelected: 'drawName-selected',
  drawName: 'set-drawName',
} as const;

/** What the player has chosen on the draw options; it outlives a visit to another page. */
export const StateManager = {
  setDrawSelected: (selected: boolean) => store.set(keys.drawSelected, selected),
  getDrawSelected: () => store.get<boolean>(keys.drawSelected),
  removeDrawSelected: () => store.remove(keys.drawSelected),
  // Asks whether an entry exists, not what it holds; the flag's value comes from
  // `getDrawSelected`.
  isDrawSelected: () => store.has(keys.drawSelected),

  setSelectDraw: (draw: Choice) => store.set(keys.selectDraw, draw),
  getSelectDraw: () => store.get<Choice>(keys.selectDraw),
  removeSelectDraw: () => store.remove(keys.selectDraw),
  isSelectDraw: () => store.has(keys.selectDraw),

  setStakeSelected: (selected: boolean) => store.set(keys.stakeSelected, selected),
  getStakeSelected: () => store.get<boolean>(keys.stakeSelected),
  removeStakeSelected: () => store.remove(keys.stakeSelected),
  isStakeSelected: () => store.has(keys.stakeSelected),

  /** In cents. */
  setSelectStake: (stake: number) => store.set(keys.selectStake, stake),
  // The type argument is a promise to the compiler, and nothing checks the stored value here.
  getSelectStake: () => store.get<number>(keys.selectStake),
  removeSelectStake: () => store.remove(keys.selectStake),
  isSelectStake: () => store.has(keys.selectStake),

  setDrawNameSelected: (selected: boolean) => store.set(keys.drawNameSelected, selected),
  getDrawNameSelected: () => store.get<boolean>(keys.drawNameSelected),
  removeDrawNameSelected: () => store.remove(keys.drawNameSelected),
  isDrawNameSelected: () => store.has(keys.drawNameSelected),

  setDrawName: (name: Choice) => store.set(keys.drawName, name),
  getDrawName: () => store.get<Choice>(keys.drawName),
  removeDrawName: () => store.remove(keys.drawName),
  isDrawName: () => store.has(keys.drawName),

  resetAll() {
    // Goes through `keys`, so an entry added there is cleared as well, while the rest of the store
    // is left alone.
    for (const key of Object.values(keys)) store.remove(key);
  },
};
