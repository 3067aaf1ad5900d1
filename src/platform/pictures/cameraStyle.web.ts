export const cameraStyle = `
.phone-camera {
  width: 100vw; height: 100dvh; max-width: none; max-height: none; margin: 0; padding: 0; border: 0;
  background: #000; color: #fff; font: 17px -apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif;
}
.phone-camera[open] { display: flex; flex-direction: column; }
.phone-camera video, .phone-camera img { flex: 1; min-height: 0; width: 100%; object-fit: contain; }
.phone-camera [hidden] { display: none; }
.phone-camera .is-mirrored { transform: scaleX(-1); }
.phone-camera div {
  display: flex; align-items: center; justify-content: space-between; padding: 16px 20px 28px;
}
.phone-camera div > * { flex: none; min-width: 92px; }
.phone-camera button { border: 0; background: none; color: inherit; font: inherit; cursor: pointer; }
.phone-camera .is-text { min-height: 48px; }
.phone-camera .is-shutter {
  width: 72px; min-width: 72px; height: 72px; border-radius: 50%; background: #fff;
  border: 4px solid #000; box-shadow: 0 0 0 4px #fff;
}
.phone-camera .is-filming { border-radius: 16px; background: #e53935; }
.phone-camera .is-shutter:active { background: #ccc; }
.phone-camera .is-shutter:disabled { opacity: .4; }
.phone-camera button:focus-visible { outline: 3px solid #6cc4f5; outline-offset: 5px; }
`;
