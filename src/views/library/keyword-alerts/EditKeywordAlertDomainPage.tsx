/*
 * Lets the user type or pick one news site and hands its hostname to the page that opened this
 * one. The text stays in local state until Done, so Cancel leaves the alert as it was. Suggestions
 * are the hosts found in entries of the keyword's feed, and picking one only fills the field, just
 * as typing does. Without `onChange` nobody would get the result, so a message replaces the form
 * and Done is missing.
 */
import { useState } from 'react'
import { useAsked } from '../../../core/base/service-hooks'
import { getHostname } from '../../../model/address/url-parts'
import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { Loading } from '../../../ui/kit/display/Loading'
import { Field } from '../../../ui/kit/form/Field'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { PickRow } from '../shared/PickRow'
import { RowsHeading } from '../shared/RowsHeading'
import './EditKeywordAlertPage.css'

interface EditKeywordAlertDomainProps {
  /** The feed for the keyword on all sites. Missing when there is no keyword yet. */
  feedId?: string
  /**
   * Empty or missing when the alert searches all sites.
   */
  initialDomain?: string
  /** Missing when a link has opened the page. */
  onChange?: (domain: string) => void
}

/**
 * Each entry gives at most one host, so there are never more suggestions than entries returned.
 */
const NEWEST_ARTICLES = 10

/** Sets the only news site that a keyword alert searches. */
export function EditKeywordAlertDomainPage({
  feedId,
  initialDomain = '',
  onChange,
  pageManager,
}: PageProps & EditKeywordAlertDomainProps) {
  const [domain, setDomain] = useState(initialDomain)
  // Stays true after the first change, even when the text is back to what it was.
  const [hasChanged, setHasChanged] = useState(false)

  const change = (text: string) => {
    setDomain(text)
    setHasChanged(true)
  }

  const save = () => {
    // Some users paste the address of a page.
    onChange?.(getHostname(domain.trim()) ?? '')
    void pageManager.askClose()
  }

  return (
    <MobilePage
      actionsLeft={<Button importance="tertiary" label="Cancel" onClick={() => pageManager.askLeave()} />}
      actionsRight={
        onChange && (
          <Button importance="tertiary" color="accent" disabled={!hasChanged} label="Done" onClick={save} />
        )
      }
      isPadded={false}
      pageManager={pageManager}
      title="Update Keyword Alert"
    >
      {onChange ? (
        <>
          <div className="EditKeywordAlertPage__form">
            <Field label="Refine to a specific news site">
              <SearchInput
                autoCapitalize="off"
                autoCorrect="off"
                inputMode="url"
                value={domain}
                onChange={change}
                onClear={change}
              />
            </Field>
          </div>
          {feedId && <Suggestions feedId={feedId} onPick={change} />}
        </>
      ) : (
        <MobilePageMessage>No keyword alert chosen</MobilePageMessage>
      )}
    </MobilePage>
  )
}

/** Sites that have articles about the keyword. */
function Suggestions({ feedId, onPick }: { feedId: string; onPick: (host: string) => void }) {
  const asked = useAsked(() => askHosts(feedId), {}, feedId)
  const { answer: hosts } = asked
  // An empty list passes this check and then draws nothing, not even the heading.
  if (!hosts) {
    return (
      <PageLoading asked={asked}>
        <Loading details="suggestions" />
      </PageLoading>
    )
  }
  return (
    <>
      {hosts.length > 0 && <RowsHeading>Suggestions</RowsHeading>}
      {hosts.map((host) => (
        <PickRow key={host} label={host} onClick={() => onPick(host)} />
      ))}
    </>
  )
}

/**
 * Entries without a hostname drop out, because `flatMap` flattens the empty array away. The set
 * keeps the first of each host in the order of the entries: a, b, a gives a, b. The rows need
 * this, since the host is their key.
 */
async function askHosts(feedId: string): Promise<string[]> {
  const { entries } = await corvane.service('reader').askMoreEntries(feedId, {}, NEWEST_ARTICLES)
  const hosts = entries.flatMap((entry) => getHostname(entry.getBestLink()) ?? [])
  return [...new Set(hosts)]
}
