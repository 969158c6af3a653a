import type { EntryInfo } from '../../../model/entry/read-entry'

const text = `
<p>When the <b>harbour</b> wakes, the first people who come to the café ask what has happened since the day before, and they get more than one answer. There is no other place in the city where you could hear so much of it for two coins, and most of it is even true.</p>
<h2>What they say</h2>
<p>“We have been here for <a href="https://tandro.example/">twenty years</a>,” says Ada, who will not say how many of them were good. “Now some of our guests would like to know how we do it. I think that this is just the way it should be: new <i>bread</i>, old stories, and time to read.” From her window she can see all that goes out and comes in; by three she is at home.</p>
<ul><li>Over a hundred rolls each morning, and as many as 300 on Fridays</li><li>About half of these are made with rye</li></ul>
<blockquote>Nobody hurries here, but everybody is back at work after an hour.</blockquote>
<p>Last year, only a few told their friends about it. If they had, their table might be gone: under its roof there are just seven, which is why it also has chairs on the pier. What was said there last week about the government, the company and its market can still be heard today.</p>
<table><tr><th>Day</th><th>Opens</th></tr><tr><td>Monday</td><td>6:30</td></tr></table>`

/**
 * Has what most articles have: common words, whose shapes the browser keeps for the next article, a name that can be
 * tapped, and a board. It is the app's own, because a publisher's could stop the browser at every start.
 */
export const rehearsedArticle: Omit<EntryInfo, 'id'> = {
  title: 'The first guests',
  author: 'Ada Quay',
  origin: { title: 'Harbour letter' },
  content: { content: text },
  crawled: 0,
  published: 0,
  updated: 0,
  tags: [{ id: 'user/quay/tag/cafes', label: 'Cafés' }],
  entities: [
    {
      id: 'nlp/f/entity/quay:harbour',
      label: 'Harbour',
      type: 'org',
      salienceLevel: 'about',
      disambiguated: true,
      mentions: [{ text: 'harbour' }],
    },
  ],
}
