/*
 * Makes one prompt for each dataset that has the article as an example. The builder matches the
 * annotation with the user who made it, and the component then chooses the name and picture to
 * show.
 */
import type { ReactElement } from 'react'
import type { CurationLabel } from '../../../../model/ai/curation-label'
import { Icon, TopicList } from '../../../../ui/icons'
import { StrongText } from '../../../../ui/kit/base/Text'
import { Avatar } from '../../../../ui/kit/display/Avatar'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

/** The article is an example from which the AI learns a topic. */
export interface DatasetAnnotation {
  datasetId: string
  datasetName: string
  label: CurationLabel
  /** Id of a user. */
  updatedBy?: string
}

export interface DatasetUser {
  userId: string
  givenName?: string
  name?: string
  picture?: string
}

export function buildDatasetAnnotationPrompts(
  annotations: DatasetAnnotation[],
  users: DatasetUser[],
): ReactElement[] {
  // The user may not be among those given; the prompt is then drawn without one. The keys need at
  // most one annotation for each dataset.
  return annotations.map((annotation) => (
    <AnnotationPrompts
      key={`annotation-${annotation.datasetId}`}
      annotation={annotation}
      updatedByUser={users.find(({ userId }) => userId === annotation.updatedBy)}
    />
  ))
}

interface AnnotationPromptsProps {
  annotation: DatasetAnnotation
  updatedByUser?: DatasetUser
}

/** Tells for what an article is an example, and who says so. */
function AnnotationPrompts({ annotation, updatedByUser }: AnnotationPromptsProps) {
  const { givenName, name, picture, userId } = updatedByUser ?? {}
  // The first test on userId keeps two missing ids from being taken for the same person. An empty
  // name is passed over like a missing one, down to "A teammate".
  const who = userId && userId === corvane.getUserId() ? 'You' : givenName || name || 'A teammate'
  // The bdi element keeps a name written from right to left from disturbing the order of the
  // sentence around it.
  return (
    <StackablePrompt
      specialIcon={
        picture ? (
          <Avatar className="AnnotationPrompts__avatar" alt={who} size={20} url={picture} />
        ) : (
          <Icon glyph={TopicList} color="accent" />
        )
      }
    >
      <bdi>{who}</bdi> added this article as a <StrongText>{annotation.label}</StrongText> to the{' '}
      <StrongText>{annotation.datasetName}</StrongText> dataset
    </StackablePrompt>
  )
}
