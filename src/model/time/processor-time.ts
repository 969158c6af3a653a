/** For tests in Node: how long something takes, in ms, however busy the machine is with other things. */
export function measureProcessorTime(work: () => unknown): number {
  const start = process.cpuUsage()
  work()
  const { user, system } = process.cpuUsage(start)
  return (user + system) / 1000
}
