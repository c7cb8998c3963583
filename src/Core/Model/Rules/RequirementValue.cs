/*
 * Says how a requirement is judged; the binary form stores these numbers.
 */
namespace Zendria.Core.Model;

public enum RequirementValue
{
    Any = 0,
    Must = 1,
    MustNot = 2,
}
