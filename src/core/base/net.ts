import { httpRequest, type RequestBody, type RequestHeaders } from './http'
import { Observable } from './observable'

/** Requests as services make them. Each gives the text of the answer. */
export class Net extends Observable {
  GET(url: string, headers?: RequestHeaders): Promise<string> {
    return httpRequest('GET', url, undefined, headers)
  }

  POST(url: string, body?: RequestBody, headers?: RequestHeaders): Promise<string> {
    return httpRequest('POST', url, body, headers)
  }

  PUT(url: string, body?: RequestBody, headers?: RequestHeaders): Promise<string> {
    return httpRequest('PUT', url, body, headers)
  }

  DEL(url: string, headers?: RequestHeaders): Promise<string> {
    return httpRequest('DELETE', url, undefined, headers)
  }

  /** A removal that names what it removes in its body. */
  MDEL(url: string, body: RequestBody, headers?: RequestHeaders): Promise<string> {
    return httpRequest('DELETE', url, body, headers)
  }
}
