const second = 1000;

/**
 * Runs something when the clock has gone on by so many milliseconds. A timer alone stands still while the phone sleeps.
 * The answer ends the wait.
 */
export const waitByClock = (wait: number, run: () => void) => {
  const end = Date.now() + wait;
  let timer: number;
  const check = () => {
    timer = window.setTimeout(() => (Date.now() < end ? check() : run()), Math.min(end - Date.now(), second));
  };
  check();
  return () => clearTimeout(timer);
};
