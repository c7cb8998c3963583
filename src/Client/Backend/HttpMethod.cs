/*
 * Tells two HTTP verbs apart by fixed numbers; an unset value reads as GET.
 */
namespace Zendria.Client.Backend;

public enum HttpMethod
{
    GET = 0,
    POST = 1,
}
