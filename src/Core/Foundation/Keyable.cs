/*
 * Gives an item the text key by which HashList finds it.
 */
namespace Zendria.Core.Foundation;

public interface Keyable
{
    string DictionaryKey { get; }
}
