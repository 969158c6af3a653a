export {}

globalThis.standIns = {}
