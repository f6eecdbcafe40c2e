// The settings of this deployment, by name. The README lists them; what is left out keeps its default.
window.APP_SETTINGS = {}
