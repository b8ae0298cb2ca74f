/** The picture in public/index.html, which stands until the app's code has come. */
export function hideLaunchScreen(): void {
  document.getElementById('launch-screen')?.remove();
}

/** It stays by itself. */
export function keepLaunchScreen(): void {}
