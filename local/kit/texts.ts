/** 300 characters, because somebody will. */
export const longArabicName =
  'مدن تستيقظ على رائحة الخبز قبل أن يصل الترام الأخير، وخبازون ينتظرونه تحت المطر، وسائق يعرف أسماءهم واحدا واحدا'

/**
 * One sentence of ordinary words, so it can wrap at spaces; it serves as a tab label and as the
 * text of a tweet.
 */
export const longName =
  'Everything that anybody has ever written about the last tram of the evening, the bakers who wait for it in the rain, the conductor who knows their names, the bridge that it crosses while the ferries sleep, and the timetable that nobody has dared to change since the winter of the great snow, not even once'
