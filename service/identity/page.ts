const signs: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

export const escaped = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, sign => signs[sign]);

const styles = `
:root{color-scheme:light;--main:#0089cf;--ink:#1c2733;--soft:#5b6875;--line:#d9e0e6}
*{box-sizing:border-box}
body{margin:0;min-height:100vh;display:flex;justify-content:center;background:#f3f6f8;color:var(--ink);font:16px/1.45 system-ui,-apple-system,"Segoe UI",Roboto,sans-serif}
main{width:100%;max-width:440px;background:#fff;padding:32px 20px 28px;display:flex;flex-direction:column}
@media(min-width:480px){body{align-items:center;padding:24px}main{border-radius:20px;box-shadow:0 8px 32px #1c273318;padding:36px 32px}}
.brand{display:flex;align-items:center;gap:10px;font-weight:600;color:var(--main);margin-bottom:24px}
.brand i{width:28px;height:28px;border-radius:9px;background:var(--main);display:grid;place-items:center}
.brand i::after{content:"";width:10px;height:10px;border:3px solid #fff;border-radius:50%}
h1{font-size:26px;line-height:1.2;margin:0 0 6px;overflow-wrap:anywhere}
p{margin:0 0 20px;color:var(--soft);overflow-wrap:anywhere}
form{margin:0;display:flex;flex-direction:column;gap:8px}
button,.button{min-height:52px;width:100%;border-radius:14px;border:1px solid var(--line);background:#fff;color:var(--ink);font:inherit;cursor:pointer;padding:8px 14px;text-align:center;text-decoration:none;display:flex;align-items:center;justify-content:center;gap:12px}
button:hover,.button:hover{background:#f6f9fb}
button:focus-visible,.button:focus-visible,input:focus-visible{outline:3px solid #0089cf66;outline-offset:2px}
button.main{background:var(--main);border-color:var(--main);color:#fff;font-weight:600}
button.main:hover{filter:brightness(.95)}
button.quiet,.quiet{border-color:transparent;color:var(--soft)}
.person{justify-content:flex-start;text-align:left}
.person img,.person b.letters{width:40px;height:40px;border-radius:50%;flex:none;object-fit:cover}
.person b.letters{background:#e3edf3;color:var(--main);display:grid;place-items:center;font-size:15px}
.person span{min-width:0;display:flex;flex-direction:column}
.person small{color:var(--soft);font-size:13.5px;overflow:hidden;text-overflow:ellipsis;white-space:nowrap}
label{font-size:14px;color:var(--soft);display:flex;flex-direction:column;gap:6px;margin-bottom:8px}
input{min-height:52px;border-radius:14px;border:1px solid var(--line);padding:8px 14px;font:inherit;color:var(--ink)}
.wrong{color:#b3261e}.done{color:#1d7a3a}
.gap{margin-top:16px}
`;

/** One look for every page of the identity server, made for a phone's width. */
export const page = (title: string, content: string, product = 'Your account') => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escaped(title)}</title><style>${styles}</style></head>
<body><main><div class="brand"><i></i>${escaped(product)}</div><h1>${escaped(title)}</h1>${content}</main></body></html>`;
