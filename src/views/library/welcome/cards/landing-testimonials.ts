/**
 * Holds the testimonials of the landing page as fixed data, in the order in which the carousel
 * shows them. The card splits name at its comma into person and workplace, and puts avatar into
 * the class list of the picture.
 */
export interface Testimonial {
  /** The person, a comma, and where they work. */
  name: string
  /**
   * The card cuts this off after four lines, so the point has to come early.
   */
  description: string
  /** The class of the person's picture. */
  avatar: string
}

/**
 * Each name must be unique, because the list uses it as the React key, and must hold exactly one
 * comma, or the card loses a part of it.
 */
export const landingTestimonials: readonly Testimonial[] = [
  {
    name: 'Ines Varela, Harbour & Field',
    description: 'Tandro gives me the whole morning’s news before the kettle has boiled.',
    avatar: 'photo-user0',
  },
  {
    name: 'Tobias Renn, Northquay Studio',
    description: 'Our studio follows two hundred sources in Tandro and still finishes work on time.',
    avatar: 'photo-user1',
  },
  {
    name: 'Marta Okolie, Brightwater Clinic',
    description: 'Of forty papers a day, Tandro shows me the three that matter to my patients.',
    avatar: 'photo-user2',
  },
  {
    name: 'Rafael Sund, Lumen Freight',
    description: 'When a port closes, I read it in Tandro an hour before anybody calls me.',
    avatar: 'photo-user3',
  },
  {
    name: 'Linnea Hart, The Tide Table',
    description: 'The day I started with Tandro I closed forty browser tabs, and I have missed none of them.',
    avatar: 'photo-user4',
  },
  {
    name: 'Kwame Adeyi, Stonebridge School',
    description:
      'My students find their own sources in Tandro, and then they argue about them, which is the point.',
    avatar: 'photo-user5',
  },
]
