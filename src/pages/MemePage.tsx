export { MemePage as default } from '../views/streams/trending/MemePage'
