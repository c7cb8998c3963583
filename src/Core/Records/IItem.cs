/*
 * Describes an item; MetaData can be null, which the Meta extension method allows for.
 */
namespace Zendria.Core.Records;

public interface IItem
{
    string Id { get; set; }
    string Name { get; set; }
    string Description { get; set; }
    string CategoryId { get; set; }
    bool Countable { get; set; }
    Dictionary<string, string> MetaData { get; set; }

    IItem Clone();
}
