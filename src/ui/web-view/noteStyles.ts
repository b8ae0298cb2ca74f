/** One weight of the Thai letters that the styles below name first. */
export const thaiFace = (weight: string, address: string): string =>
  `@font-face{font-family:Thai;font-weight:${weight};src:url(${address});unicode-range:U+E00-E7F;size-adjust:115%}`;

/** How grammar and culture notes look, since the styles of the site they come from are not loaded. */
export const WORDPRESS_NOTE_CSS = `
body{margin:20px;padding:0;background:#fff;color:#3d505c;font:16px/1.6 Thai,system-ui,-apple-system,Roboto,"Segoe UI","Noto Sans",sans-serif;overflow-wrap:break-word}
h1,h2,h3,h4,h5,h6{margin:1.4em 0 .5em;line-height:1.3;color:#29353d}
h1:first-child,h2:first-child,h3:first-child{margin-top:0}
h1{font-size:1.625em}h2{font-size:1.4375em}h3{font-size:1.25em}h4,h5,h6{font-size:1.125em}
p,ul,ol,table,figure,blockquote{margin:0 0 1em}
figure>table,blockquote>:last-child,td>:last-child{margin-bottom:0}
ul,ol{padding-left:1.4em}li{margin:.25em 0}
a{color:#006eb2;text-decoration:none}
img,video,iframe,svg,embed,object{max-width:100%;height:auto}
figure{margin-inline:0}figcaption{margin-top:.5em;font-size:.8125em;font-style:italic;text-align:center;color:#5c788a}
table{width:100%;border-collapse:collapse}
th,td{padding:10px 12px;text-align:left;vertical-align:top;border:solid #e0e7eb;border-width:1px 0}
th{font-size:.875em;color:#5c788a}td em{color:#5c788a}
tr:nth-child(odd){background:#f9fafb}
blockquote,.wp-block-quote{padding:.75em 1em;border-left:4px solid #ffad33;border-radius:4px;background:#fff7eb}
hr,.wp-block-separator{border:0;border-top:2px solid #e0e7eb;margin:1.5em 0}
pre,.wp-block-code,.wp-block-verse{overflow-x:auto;white-space:pre-wrap;font-family:ui-monospace,monospace}
.wp-block-table{overflow-x:auto}.wp-block-table table.has-fixed-layout{table-layout:fixed}
.wp-block-image .aligncenter,.wp-block-image.aligncenter,.aligncenter{display:block;margin-left:auto;margin-right:auto;text-align:center}
.alignleft{float:left;margin:.25em 1em .25em 0}.alignright{float:right;margin:.25em 0 .25em 1em}
.wp-block-gallery,.blocks-gallery-grid{display:flex;flex-wrap:wrap;gap:8px;padding:0;list-style:none}
.wp-block-gallery>figure,.blocks-gallery-item{flex:1 1 40%;margin:0}
.wp-block-gallery img{width:100%;object-fit:cover}
.wp-block-columns{display:flex;flex-wrap:wrap;gap:1em}.wp-block-column{flex:1 1 200px;min-width:0}
.wp-block-buttons{display:flex;flex-wrap:wrap;gap:8px}
.wp-block-button__link{display:inline-block;padding:.6em 1.2em;border-radius:16px;background:#f90;color:#fff}
.wp-block-media-text{display:grid;grid-template-columns:1fr 1fr;gap:1em;align-items:center}
.wp-block-cover,.wp-block-group.has-background{padding:1em;border-radius:12px}
.wp-block-embed iframe,.wp-block-video video{width:100%;aspect-ratio:16/9;height:auto}
.wp-block-audio audio{width:100%}
.has-text-align-left{text-align:left}.has-text-align-center{text-align:center}.has-text-align-right{text-align:right}
.has-small-font-size{font-size:.8125em}.has-medium-font-size{font-size:1.25em}.has-large-font-size{font-size:1.75em}.has-x-large-font-size{font-size:2.25em}
.has-black-color{color:#000}.has-white-color{color:#fff}.has-cyan-bluish-gray-color{color:#abb8c3}.has-pale-pink-color{color:#f78da7}.has-vivid-red-color{color:#cf2e2e}.has-luminous-vivid-orange-color{color:#ff6900}.has-luminous-vivid-amber-color{color:#fcb900}.has-light-green-cyan-color{color:#7bdcb5}.has-vivid-green-cyan-color{color:#00d084}.has-pale-cyan-blue-color{color:#8ed1fc}.has-vivid-cyan-blue-color{color:#0693e3}.has-vivid-purple-color{color:#9b51e0}
.has-black-background-color{background-color:#000}.has-white-background-color{background-color:#fff}.has-cyan-bluish-gray-background-color{background-color:#abb8c3}.has-pale-pink-background-color{background-color:#f78da7}.has-vivid-red-background-color{background-color:#cf2e2e}.has-luminous-vivid-orange-background-color{background-color:#ff6900}.has-luminous-vivid-amber-background-color{background-color:#fcb900}.has-light-green-cyan-background-color{background-color:#7bdcb5}.has-vivid-green-cyan-background-color{background-color:#00d084}.has-pale-cyan-blue-background-color{background-color:#8ed1fc}.has-vivid-cyan-blue-background-color{background-color:#0693e3}.has-vivid-purple-background-color{background-color:#9b51e0}
`;

/** A note's page with the app's own styles in place of the site's. */
export function withNoteStyles<Html extends string | null | undefined>(html: Html): Html | string {
  if (!html) return html;
  const page = html.replace(/<link rel="stylesheet"[^>]*>\s*/g, '');
  return `<style>${WORDPRESS_NOTE_CSS}</style>${page}`;
}
