// Defused wherever they stand, prose included. Longer names that begin with one (ondragend) are covered by it.
// prettier-ignore
const EVENTS = [
  'afterprint', 'beforeprint', 'beforeunload', 'error', 'hashchange', 'load', 'message', 'offline', 'online',
  'pagehide', 'pageshow', 'popstate', 'resize', 'storage', 'unload', 'blur', 'change', 'contextmenu', 'focus',
  'input', 'invalid', 'reset', 'search', 'select', 'submit', 'keydown', 'keypress', 'keyup', 'click',
  'dblclick', 'mousedown', 'mousemove', 'mouseout', 'mouseover', 'mouseup', 'mousewheel', 'wheel', 'drag',
  'drop', 'scroll', 'copy', 'cut', 'paste', 'abort', 'canplay', 'cuechange', 'durationchange', 'emptied',
  'ended', 'pause', 'play', 'progress', 'ratechange', 'seeked', 'seeking', 'stalled', 'suspend', 'timeupdate',
  'volumechange', 'waiting', 'toggle',
];
const KNOWN_HANDLER = new RegExp(`on(${EVENTS.join('|')})`, 'gi');

// Tags are cut as a browser cuts them: only these five characters are blanks, and a quoted ">" ends nothing.
const BLANK = '\\t\\n\\f\\r ';
const VALUE = `"[^"]*"?|'[^']*'?|[^${BLANK}>]*`;
const ATTRIBUTE = new RegExp(`([^${BLANK}/>][^${BLANK}/>=]*)(?:[${BLANK}]*=[${BLANK}]*(${VALUE}))?`, 'g');
const TAG = new RegExp(`<([a-z][^${BLANK}/>]*)((?:[${BLANK}/]+|${ATTRIBUTE.source})*)`, 'gi');

// The last four are how an SVG animation sets a link.
const LINK_ATTRIBUTE = /^((\w+:)?href|src|(form)?action|data|poster|background|to|from|by|values)$/i;
const SCRIPT_ADDRESS = /(^["']?|;)[\0- ]*(javascript:|vbscript:|data:[^,;]*(html|xml|script))/i;

// Within a comment or a text area a browser sees no tag, and would find one that hides inside another's value.
// Both end with one of these; a text without them is cut here just as in a browser.
const MAY_HIDE_TAGS = /<[!?/]/;

/**
 * Takes scripts, event handlers and script addresses out of a post's HTML, and leaves the rest as written.
 * Each step runs once, so their order matters: none may bring about what an earlier one looks for.
 */
export function sanitizeForXSS(html: string | null | undefined): string {
  const text = html ?? '';
  const mayHideTags = MAY_HIDE_TAGS.test(text);
  return (
    text
      .replace(/<\/script[^>]*>?/gi, '')
      // What stood around a closing tag may have joined into another: "<scr</script>ipt>". A blank joins nothing.
      .replace(/<\/?script[^>]*>?/gi, ' ')
      .replace(KNOWN_HANDLER, (_, event: string) => `on ${event.toLowerCase()}`)
      // This blank can end a value, and so move the end of its tag: the tags are cut anew afterwards.
      .replace(TAG, (tag) => tag.replace(/javascript:/gi, 'javascript :'))
      .replace(TAG, (_, name: string, attributes: string) => {
        const defused = name + attributes.replace(ATTRIBUTE, defuseAttribute);
        return `<${mayHideTags ? defused.replaceAll('<', '&lt;') : defused}`;
      })
  );
}

function defuseAttribute(attribute: string, fullName: string, value?: string) {
  if (value === undefined) return attribute;
  // What is left of a name behind its "on"s is an attribute of its own: "onsrcdoc".
  const ons = /^(?:on(?!$))*/i.exec(fullName)?.[0].length ?? 0;
  const name = fullName.slice(ons);
  const runsScript =
    /^srcdoc$/i.test(name) || (LINK_ATTRIBUTE.test(name) && SCRIPT_ADDRESS.test(undisguised(value)));
  return 'on '.repeat(ons / 2) + (runsScript ? `${name}=""` : attribute.slice(ons));
}

/** An address as a browser reads it: entities resolved, tabs and line breaks dropped. */
const undisguised = (address: string) =>
  address
    .replace(/&#(x[\da-f]+|\d+);?/gi, (_, code: string) => String.fromCharCode(Number(`0${code}`)))
    .replace(/&colon;/gi, ':')
    .replace(/&semi;/gi, ';')
    .replace(/&(tab|newline);|[\t\n\r]/gi, '');
