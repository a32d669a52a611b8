#!/usr/bin/env bash
# With each window the browser loads two pages for the address bar. Nobody sees them, and they take a sixth of the time.
exec "$CHROMIUM" "${@/#--disable-features=/--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup,}"
