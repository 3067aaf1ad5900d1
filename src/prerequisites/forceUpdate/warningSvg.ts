/** A phone that can't go on: a warning before it, a spanner at its side. */
export const getBannerSvg = (color: string, paleColor: string) => `
<svg viewBox="0 0 343 380" xmlns="http://www.w3.org/2000/svg">
  <circle cx="171" cy="182" r="150" fill="${paleColor}"/>
  <ellipse cx="171" cy="350" rx="118" ry="12" fill="#000" fill-opacity="0.08"/>
  <rect x="96" y="40" width="150" height="300" rx="24" fill="#000" fill-opacity="0.82"/>
  <rect x="105" y="49" width="132" height="282" rx="16" fill="#fff"/>
  <rect x="148" y="57" width="46" height="7" rx="3.5" fill="#000" fill-opacity="0.82"/>
  <rect x="122" y="88" width="98" height="9" rx="4.5" fill="${paleColor}"/>
  <rect x="122" y="106" width="66" height="9" rx="4.5" fill="${paleColor}"/>
  <rect x="122" y="268" width="98" height="9" rx="4.5" fill="${paleColor}"/>
  <rect x="142" y="290" width="58" height="18" rx="9" fill="${color}"/>
  <path d="M171 132 L236 244 H106 Z" fill="${color}" stroke="${color}" stroke-width="18" stroke-linejoin="round"/>
  <path d="M171 164 V205" stroke="#fff" stroke-width="13" stroke-linecap="round"/>
  <circle cx="171" cy="228" r="7.5" fill="#fff"/>
  <g transform="rotate(38 276 268)">
    <path d="M268 246 h16 v74 a8 8 0 0 1 -16 0 z" fill="#1F77B3"/>
    <path d="M257 206 v22 a19 19 0 0 0 38 0 v-22 l-9 5 v17 h-20 v-17 z" fill="#1F77B3" stroke="#1F77B3" stroke-width="4" stroke-linejoin="round"/>
  </g>
</svg>`;
