/**
 * What the map needs to stand right. The library's own stylesheet would be fetched with the first
 * page of the app, long before anybody opens a map.
 */
const rules = `
.leaflet-container {position: relative; overflow: hidden; touch-action: none; outline-offset: -2px}
.leaflet-pane, .leaflet-pane > svg, .leaflet-layer, .leaflet-tile, .leaflet-tile-container,
.leaflet-marker-icon, .leaflet-popup {position: absolute; left: 0; top: 0}
.leaflet-tile {visibility: hidden; user-select: none}
.leaflet-tile-loaded {visibility: inherit}
.leaflet-pane {z-index: 400}
.leaflet-tile-pane {z-index: 200}
.leaflet-marker-pane {z-index: 600}
.leaflet-popup-pane {z-index: 700}
.leaflet-pane > svg path {pointer-events: none}
.leaflet-marker-icon {cursor: pointer}
.leaflet-zoom-animated {transform-origin: 0 0}
.leaflet-zoom-anim .leaflet-zoom-animated {transition: transform .25s}
.leaflet-top, .leaflet-bottom {position: absolute; z-index: 1000; pointer-events: none}
.leaflet-top {top: 0}
.leaflet-bottom {bottom: 0}
.leaflet-left {left: 0}
.leaflet-right {right: 0}
.leaflet-control {pointer-events: auto; margin: 10px}
.leaflet-popup {top: auto; margin-bottom: 10px}
.leaflet-popup-content-wrapper {padding: 8px 12px; border-radius: 8px; background: #fff;
  box-shadow: 0 2px 8px rgba(0, 0, 0, .3); font: 14px sans-serif; text-align: center}
`;

let isAdded = false;

export const addLeafletStyle = () => {
  if (!isAdded) {
    isAdded = true;
    document.head.appendChild(document.createElement('style')).textContent = rules;
  }
};
