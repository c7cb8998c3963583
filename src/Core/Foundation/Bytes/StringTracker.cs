/*
 * Records where a buffer writes each text, so that GetStringCompactedBuffer can store repeated
 * ones once. Ids count up from 0 in order of first use.
 */
namespace Zendria.Core.Foundation.Bytes;

internal sealed class StringTracker
{
    private readonly Dictionary<string, StringField> _fields = new(StringComparer.Ordinal);
    private readonly List<(int Position, StringField Field)> _uses = [];

    public IEnumerable<StringField> Repeated => _fields.Values.Where(text => text.Count > 1).OrderBy(text => text.Id);

    public IEnumerable<(int Position, StringField Field)> RepeatedUses => _uses.Where(use => use.Field.Count > 1);

    public void Record(int position, string text)
    {
        if (!_fields.TryGetValue(text, out var field))
            _fields.Add(text, field = new StringField(text, _fields.Count));
        // All uses share this field, so a second use brings the first into RepeatedUses too.
        field.Count++;
        _uses.Add((position, field));
    }

    public void Clear()
    {
        _fields.Clear();
        _uses.Clear();
    }
}
