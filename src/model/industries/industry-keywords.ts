/*
 * Builds, once when the module loads, a map from each search word to the industries it stands for.
 * The tables are written the other way round, because they are easier to keep by industry: one
 * holds a comma-separated text for each industry, the other adds words shared by a whole family.
 * indexKeywords joins both and inverts them. The exported map has to be created below both tables,
 * since the function reads them at once. Words are stored as they are written, so new ones must be
 * in small letters for a lookup in small letters to find them.
 */
import type { IndustryKey } from './industries'

/**
 * Shared by medicalDeviceBusiness and medTech. medicalDeviceRegulatory repeats these four words in
 * a list of its own, so a change here doesn't reach it.
 */
const medicalDevices = 'medical devices, medtech, medical equipment, medical device'
const advertising = 'ad, advertising, social media, adtech, google ad, programmatic'
/**
 * Neither industry that uses this list has "finance" in it; they get that word from the families.
 */
const insurance = 'insurance, risk, insurtech, actuarial, audit'
/**
 * Commas alone separate the words; line breaks and indentation are trimmed away later. A comma at
 * the very end would add an empty word to the index.
 */
const marketing = `
  pr, public relations, marketing, copyright, social media marketing, blogging, martech, ppc,
  video marketing, seo, cro, content marketing, hubspot`
/**
 * "gas" leads to oil and oilTech, but "oil" also to energy, which names it in its own list.
 */
const oil = 'oil, gas'
/**
 * "retail" is a family word, too, and through the family it also finds fashion, whose own list
 * lacks it.
 */
const retail = `
  retailers, shops, stores, grocery, fmcg, cpg, customer experience, shopify, ecommerce, consumerist,
  retail`
/**
 * Words match as a whole: "invest" leads to realEstate and propTech, while "investing" leads to
 * banks and finTech.
 */
const realEstate = `
  real estate, real estate investing, property, property management, house, home, invest, housing,
  mortgage, commercial real estate, estate planning, financial planning`
const travel = 'airline, aviation, hotels, hospitality, travel, airport, tourism'

/** What people type when they look for an industry. Under each word industries stand in this order. */
const keywords: Record<IndustryKey, string> = {
  securityNews: 'security, cybersecurity, cyber security, cyber, hacking, vulnerability, malware',
  threatResearch: `
    security, cybersecurity, cyber security, cyber, hacking, vulnerability, malware, threat,
    threat actor, threat actors`,
  securityAdvisories: `
    security advisory, security advisories, security, cyber security, cybersecurity, vulnerability,
    vulnerabilities`,
  vulnerability: `
    security, cybersecurity, cyber security, cyber, hacking, vulnerability, vulnerabilities, malware`,
  vendor: `
    security, cybersecurity, cyber security, cyber, hacking, vulnerability, malware, vendor, vendors`,
  ciso: 'security, cybersecurity, cyber security, hacking, vulnerability, malware, cyber, ciso',
  foreignAffairs: `
    security, cybersecurity, cyber security, cyber, hacking, vulnerability, malware, foreign affairs`,
  biopharmaBusiness: 'healthcare, pharma, pharmacy, biotech, drugs, health, biopharma, biopharma business',
  biopharmaRegulatory: `
    fda, clinical trials, clinical trial, ema, regulatory, regulatory affairs, biopharma, pharma,
    biotech`,
  healthcareProviders: 'healthcare providers, healthcare, nursing, medicare, health policy',
  medicalDeviceBusiness: medicalDevices,
  medicalDeviceRegulatory: `
    fda, clinical trials, clinical trial, ema, regulatory, regulatory affairs, medical device,
    medical devices, medical equipment, medtech`,
  healthTech: 'healthcare, healthcare it, digital health, health tech, ehealth, i-health',
  medTech: medicalDevices,
  scienceJournals: `
    science journals, healthcare, medical, biology, science, medicine, research, journals, health,
    life sciences`,
  advertising,
  adtech: advertising,
  automotive: `
    automotive, automobile, trucking, trucks, motorcycles, mobility, tesla, jeep, bmw, porsche,
    self driving cars, 4x4, toyota, honda, audi, vw, ford, volvo, f1, transportation, cars,
    electric vehicles, transport, autonomous vehicles, autotech`,
  autoTech: `
    ev, tesla, automotive, automobile, motorcycles, mobility, self driving cars, transportation, jeep,
    cars, electric vehicles, transport, autonomous vehicles`,
  banks: `
    banks, finance, financial, bankruptcy, banking, money, payments, credit union, fintech, rpa,
    cryptocurrency, investing, private equity, investment banking, central banks, p2p lending,
    bloomberg, ethereum, gold, stocks, trading`,
  businessNews: 'business, entrepreneurship, leadership, news',
  energy: 'water, electrical, waste, solar, wind, nuclear, energy, climate, urbanism, utilities, oil',
  cleanTech: `
    water, electrical, waste, solar, wind, nuclear, energy, climate, utilities, cleantech,
    climate change, green building`,
  construction: 'construction, materials, architecture, home improvement',
  cryptocurrency: 'cryptocurrency, bitcoin, blockchain',
  esports: 'esports',
  fashion: `
    clothing, clothes, luxury, cosmetics, sneakers, shoes, jewelry, watches, makeup, fragrance, perfume,
    shopping, beauty, skincare, fashion, fashionista, men, women, moda, vintage, street style, lingerie`,
  finTech: `
    banks, finance, financial, bankruptcy, banking, money, payments, credit union, fintech, rpa,
    cryptocurrency, investing, private equity, investment banking, central banks, p2p lending,
    bloomberg, ethereum, gold, regulators, stocks, trading`,
  food: `
    food, agriculture, food industry, beverage, brewers, farming, beer, wine, restaurant, cocktails,
    food safety, alcohol`,
  foodTech: 'foodtech, food, agtech, agritech',
  generalNews: 'news',
  industrials: `
    industrials, aerospace, defense, infrastructure, packaging, military, maritime, space, drones,
    mining, nasa, geopolitics, civil engineering, manufacturing, manufacturers, rail, railway`,
  insurance,
  insurTech: insurance,
  legal: 'legal, legal tech, ip, lawyer, compliance, law practice, courts, law',
  marketing,
  martech: marketing,
  media: `
    entertainment, media center, media, film, filmmaking, music, music production, music business,
    tv shows, magazines, radio, tv, journalism, copyright, culture, transmedia, hollywood, multimedia,
    cinematography, cinema 4d`,
  oil,
  oilTech: oil,
  retail,
  retailTech: retail,
  realEstate,
  propTech: realEstate,
  sports: 'sports, sports business',
  supplyChain: 'supply chain, logistics',
  telecom: `
    telecommunications, infrastructure, cable, wireless, television, computer, satellite, internet,
    telecom, tv, the internet of things, iot, broadband, wifi, 5g`,
  travel,
  travelTech: travel,
  popularMagazines: `
    popular, magazine, magazines, news, technology, culture, top magazine, top magazines,
    popular magazine, popular magazines, tech`,
  culturalMagazines: `
    culture, magazine, society, ideas, lifestyle, people, art, niche, design, culturalmagazine,
    culturalmagazines`,
}

/** A word that all industries of a family have. */
const families: Record<string, IndustryKey[]> = {
  advertising: ['advertising', 'adtech'],
  automotive: ['automotive', 'autoTech'],
  pharma: ['biopharmaBusiness', 'biopharmaRegulatory', 'healthTech', 'scienceJournals'],
  cybersecurity: [
    'ciso',
    'foreignAffairs',
    'securityAdvisories',
    'securityNews',
    'threatResearch',
    'vendor',
    'vulnerability',
  ],
  energy: ['cleanTech', 'energy', 'oil', 'oilTech'],
  finance: ['banks', 'cryptocurrency', 'finTech', 'insurance', 'insurTech'],
  food: ['food', 'foodTech'],
  healthcare: ['healthcareProviders', 'healthTech'],
  manufacturing: ['construction', 'industrials', 'supplyChain'],
  media: ['esports', 'media', 'sports'],
  'medical devices': ['medicalDeviceBusiness', 'medicalDeviceRegulatory', 'medTech', 'scienceJournals'],
  'real estate': ['propTech', 'realEstate'],
  retail: ['fashion', 'retail', 'retailTech'],
  telecom: ['telecom'],
  travel: ['travel', 'travelTech'],
}

/** The industries that a search word means, by the word in small letters. */
export const industriesByKeyword: ReadonlyMap<string, readonly IndustryKey[]> = indexKeywords()

/**
 * Needs no check for missing industries, because the type of the keywords table demands an entry
 * for each key.
 */
function indexKeywords() {
  const index = new Map<string, IndustryKey[]>()
  // This loop sets the order under every word: it follows the keywords table, not the lists in
  // families. "energy" therefore gives energy, cleanTech, oil, oilTech, although its family names
  // cleanTech first. Moving an entry in the table changes the order of results.
  for (const industry of Object.keys(keywords) as IndustryKey[]) {
    // Looks the families up backwards, from the industry to its words. One industry may be in
    // several: healthTech gets both "pharma" and "healthcare".
    const familyWords = Object.keys(families).filter((word) => families[word]?.includes(industry))
    // Trimming is what lets the lists run over several lines; otherwise a word after a line break
    // would keep its indentation and never be found.
    const words = keywords[industry].split(',').map((word) => word.trim())
    // An industry's own list may repeat a family word, as healthTech does with "healthcare".
    // Without the set it would stand twice under that word.
    for (const word of new Set([...words, ...familyWords])) {
      // Appends to what earlier industries have left: "tv" first holds media, and once telecom is
      // reached, media and telecom.
      index.set(word, [...(index.get(word) ?? []), industry])
    }
  }
  return index
}
